# Replaces a list of sources by one file for each folder, which includes that folder's. Most of the time goes into
# headers, so a folder costs little more than one of its files. Its files then share their unnamed namespaces.
#
# The folders after FIRST are compiled first; CMake's own UNITY_BUILD offers no say in the order. The sources after APART
# stay as they are, and so keep their own options.
function(unite_folders list_name)
  cmake_parse_arguments(PARSE_ARGV 1 arg "" "" "FIRST;APART")
  set(sources ${${list_name}})
  list(REMOVE_ITEM sources ${arg_APART})
  list(TRANSFORM sources REPLACE "/[^/]*$" "" OUTPUT_VARIABLE folders)
  list(PREPEND folders ${arg_FIRST})
  list(REMOVE_DUPLICATES folders)

  set(units)
  foreach(folder ${folders})
    set(lines ${sources})
    list(FILTER lines INCLUDE REGEX "^${folder}/[^/]*$")
    list(TRANSFORM lines REPLACE ".+" "#include \"${PROJECT_SOURCE_DIR}/\\0\"\n")
    string(CONCAT text ${lines})
    set(unit ${PROJECT_BINARY_DIR}/unity/${folder}.cpp)
    file(CONFIGURE OUTPUT ${unit} CONTENT "${text}" @ONLY)
    list(APPEND units ${unit})
  endforeach()
  set(${list_name} ${units} ${arg_APART} PARENT_SCOPE)
endfunction()
