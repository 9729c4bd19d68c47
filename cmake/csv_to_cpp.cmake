# usage: cmake -DCSV=FILE -DOUTPUT=FILE -P csv_to_cpp.cmake
# Turns each line of a CSV file into `{first cell, {other cells}},` in string literals, for C++ to include in an array.
# The file is one string throughout: as a CMake list it would come apart at every semicolon and bracket in a text.
cmake_minimum_required(VERSION 3.25)

file(READ "${CSV}" text)

# Spreadsheets add a byte order mark and carriage returns, and may leave the last line open.
string(ASCII 239 187 191 byte_order_mark)
string(REPLACE "${byte_order_mark}" "" text "${text}")
string(REGEX REPLACE "[\r\n]+" "\n" text "${text}\n")

# Once each cell stands between two marks that no text contains, its own quotes can be told from those inside it.
string(ASCII 2 open)
string(ASCII 3 close)
string(REGEX REPLACE "((\"[^\"]*\")+|[^\",\n]*)([,\n])" "${open}\\1${close}\\3" text "${text}")
string(REPLACE "${open}\"" "${open}" text "${text}")
string(REPLACE "\"${close}" "${close}" text "${text}")
string(REPLACE "\"\"" "\"" text "${text}")

string(REGEX REPLACE "([^${close}]*${close}),([^\n]*)\n" "{\\1, {\\2}},\n" text "${text}")
string(REPLACE "${open}" "R\"csv(" text "${text}")
string(REPLACE "${close}" ")csv\"" text "${text}")
file(WRITE "${OUTPUT}" "${text}")
