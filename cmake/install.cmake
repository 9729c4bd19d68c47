# The library, its headers, a CMake package (koltapi::koltapi) and a pkg-config file.
include(CMakePackageConfigHelpers)
include(GNUInstallDirs)

set(package_dir ${CMAKE_INSTALL_LIBDIR}/cmake/koltapi)
install(TARGETS koltapi EXPORT koltapi)
install(DIRECTORY include/koltapi TYPE INCLUDE)
install(EXPORT koltapi NAMESPACE koltapi:: FILE koltapi-config.cmake DESTINATION ${package_dir})
write_basic_package_version_file(koltapi-config-version.cmake COMPATIBILITY SameMajorVersion)
install(FILES ${PROJECT_BINARY_DIR}/koltapi-config-version.cmake DESTINATION ${package_dir})

# Paths relative to the file itself, so that `cmake --install --prefix` works.
file(RELATIVE_PATH include_from_lib ${CMAKE_INSTALL_FULL_LIBDIR} ${CMAKE_INSTALL_FULL_INCLUDEDIR})
configure_file(cmake/koltapi.pc.in koltapi.pc @ONLY)
install(FILES ${PROJECT_BINARY_DIR}/koltapi.pc DESTINATION ${CMAKE_INSTALL_LIBDIR}/pkgconfig)
