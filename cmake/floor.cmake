# A floor of the house: one static library of everything in its folder, which exports that folder to the floors above.
#
#   floor(state LINKS platform records)
#
# New files are found by the next build; no list needs an edit. A folder below it that has a CMakeLists.txt of its own
# is a library of its own.
function(floor name)
    cmake_parse_arguments(PARSE_ARGV 1 arg "" "" "LINKS")
    file(GLOB_RECURSE found CONFIGURE_DEPENDS ${CMAKE_CURRENT_SOURCE_DIR}/*.cpp ${CMAKE_CURRENT_SOURCE_DIR}/*.h)
    leave_to_inner_floors(found)
    file(GLOB pages CONFIGURE_DEPENDS *.qml)
    if(found MATCHES "\\.cpp" OR pages)
        add_library(${name} STATIC ${found})
        set(kind PUBLIC)
        share_precompiled_header(${name})
        if(CMAKE_UNITY_BUILD)
            compile_mocs_with_the_rest(${name})
        endif()
    else()
        add_library(${name} INTERFACE)
        set(kind INTERFACE)
    endif()
    notice_new_files(${name} ${found})
    target_include_directories(${name} ${kind} ${CMAKE_CURRENT_SOURCE_DIR})
    target_link_libraries(${name} ${kind} ${arg_LINKS})
endfunction()

function(leave_to_inner_floors files)
    file(GLOB_RECURSE inner ${CMAKE_CURRENT_SOURCE_DIR}/*/CMakeLists.txt)
    foreach(list IN LISTS inner)
        get_filename_component(folder ${list} DIRECTORY)
        list(FILTER ${files} EXCLUDE REGEX "^${folder}/")
    endforeach()
    set(${files} "${${files}}" PARENT_SCOPE)
endfunction()

# The large headers of Qt and Boost are compiled once, with the platform.
function(share_precompiled_header name)
    if(NOT name STREQUAL "platform")
        target_precompile_headers(${name} REUSE_FROM platform)
    endif()
endfunction()

# What moc writes needs the same headers as the floor's last batch of files, so it joins them.
function(compile_mocs_with_the_rest name)
    set_source_files_properties(${CMAKE_CURRENT_BINARY_DIR}/${name}_autogen/mocs_compilation.cpp
        PROPERTIES HEADER_FILE_ONLY ON)  # not compiled for itself
    target_sources(${name} PRIVATE ${PROJECT_SOURCE_DIR}/cmake/mocs.cpp)
endfunction()

# A module's pages are a batch of their own: who changes one waits for no C++ of the game.
function(compile_pages_by_themselves name)
    set_source_files_properties(${ARGN} PROPERTIES HEADER_FILE_ONLY ON)  # not compiled for themselves
    list(TRANSFORM ARGN REPLACE "(.+)" "#include \"\\1\"" OUTPUT_VARIABLE includes)
    list(JOIN includes "\n" includes)
    set(batch ${CMAKE_CURRENT_BINARY_DIR}/${name}_pages.cpp)
    file(CONFIGURE OUTPUT ${batch} CONTENT "${includes}\n")
    set_source_files_properties(${batch} PROPERTIES SKIP_AUTOMOC ON SKIP_UNITY_BUILD_INCLUSION ON)
    target_sources(${name} PRIVATE ${batch})
endfunction()

# CMake 3.25 doesn't run moc again for a file that is added later, whose types would be missing.
function(notice_new_files name)
    if(NOT "${${name}_files}" STREQUAL "${ARGN}")
        file(REMOVE ${CMAKE_CURRENT_BINARY_DIR}/${name}_autogen/timestamp)
        set(${name}_files "${ARGN}" CACHE INTERNAL "the files of ${name} in the last build")
    endif()
endfunction()

# The tests of a floor: one program of all *Test.cpp below the folder, one CTest entry a file. A header that almost all
# of them read can be PRECOMPILED.
#
#   tests_of(state LINKS state)
function(tests_of name)
    cmake_parse_arguments(PARSE_ARGV 1 arg "" "" "LINKS;PRECOMPILED")
    file(GLOB_RECURSE found CONFIGURE_DEPENDS ${CMAKE_CURRENT_SOURCE_DIR}/*.cpp ${CMAKE_CURRENT_SOURCE_DIR}/*.h)
    if(NOT found)
        return()
    endif()
    add_executable(${name}_tests ${found})
    if(arg_PRECOMPILED)
        get_target_property(shared platform PRECOMPILE_HEADERS)
        target_precompile_headers(${name}_tests PRIVATE ${shared} ${arg_PRECOMPILED})
    else()
        share_precompiled_header(${name}_tests)
    endif()
    notice_new_files(${name}_tests ${found})
    target_link_libraries(${name}_tests PRIVATE testing ${arg_LINKS})
    # Qt 6.4 keeps compiled pages from run to run, and uses them also when a piece in them has got other properties.
    set(environment QT_QPA_PLATFORM=offscreen QT_QUICK_BACKEND=software QML_DISABLE_DISK_CACHE=1
        QTEST_FUNCTION_TIMEOUT=900000 UBSAN_OPTIONS=print_stacktrace=1
        LSAN_OPTIONS=suppressions="${PROJECT_SOURCE_DIR}/tests/leaks.txt":print_suppressions=0)
    foreach(file IN LISTS found)
        get_filename_component(case ${file} NAME_WE)
        if(case MATCHES "Test$")
            add_test(NAME ${name}.${case} COMMAND ${name}_tests ${case})
            set_tests_properties(${name}.${case} PROPERTIES TIMEOUT 900 ENVIRONMENT "${environment}")
        endif()
    endforeach()
endfunction()

# Makes a floor or feature a module of QML types as well: its *.qml and *.js files, in folders of their own too, and those
# of its C++ classes that say QML_ELEMENT. Pages import it by its name. DEPENDENCIES are the modules whose types its C++
# classes derive from or offer as properties; qmllint looks there for them.
#
#   qml_module(gallery Goalward.Gallery DEPENDENCIES Goalward.Widgets RESOURCES ${pictures})
function(qml_module name uri)
    cmake_parse_arguments(PARSE_ARGV 2 arg "" "" "DEPENDENCIES;RESOURCES")
    file(GLOB_RECURSE found CONFIGURE_DEPENDS ${CMAKE_CURRENT_SOURCE_DIR}/*.qml ${CMAKE_CURRENT_SOURCE_DIR}/*.js)
    leave_to_inner_floors(found)
    list(TRANSFORM found REPLACE "^${CMAKE_CURRENT_SOURCE_DIR}/" "")
    foreach(file IN LISTS found)
        file(STRINGS ${file} singleton REGEX "^pragma Singleton")
        if(singleton)
            set_source_files_properties(${file} PROPERTIES QT_QML_SINGLETON_TYPE TRUE)
        endif()
    endforeach()
    # Only the game needs its pages read ahead, which lets it start quicker. They aren't compiled to C++: that saves
    # nothing here, and in Qt 6.4 it takes a list before ?? for null, which tests would not see.
    if(SANITIZE)
        set(compile NO_CACHEGEN)
    endif()
    set_target_properties(${name} PROPERTIES QT_QMLCACHEGEN_ARGUMENTS --only-bytecode)
    if(CMAKE_CURRENT_SOURCE_DIR MATCHES "/features/")
        list(APPEND arg_DEPENDENCIES Goalward.Screens Goalward.Widgets)
        list(REMOVE_DUPLICATES arg_DEPENDENCIES)
    endif()
    set(CMAKE_AUTOMOC OFF)  # not for the small files that Qt adds to each module
    qt_add_qml_module(${name} URI ${uri} VERSION 1.0 ${compile} QML_FILES ${found} RESOURCES ${arg_RESOURCES}
        DEPENDENCIES QtQuick ${arg_DEPENDENCIES})
    target_link_libraries(${name} INTERFACE ${name}plugin)

    # CMake lets what is generated for a library, and so its compilation, wait until all libraries below are built,
    # unless a target that needs none of them wants it too. This one is for that alone.
    get_target_property(compiled_pages ${name} SOURCES)
    list(FILTER compiled_pages INCLUDE REGEX "/qmlcache/")
    add_custom_target(${name}_compiled_pages DEPENDS ${compiled_pages})
    if(CMAKE_UNITY_BUILD)
        list(FILTER compiled_pages EXCLUDE REGEX "_qmlcache_loader")
        compile_pages_by_themselves(${name} ${compiled_pages})
    endif()

    # What Qt adds is precompiled as well. Its plugins have options, and so a header, of their own.
    foreach(part ${name}plugin_init ${name}_qmlcache)
        if(TARGET ${part})
            share_precompiled_header(${part})
        endif()
    endforeach()
    if(name STREQUAL "screens")
        target_precompile_headers(screensplugin PRIVATE <QtQml/qqmlextensionplugin.h>)
    else()
        target_precompile_headers(${name}plugin REUSE_FROM screensplugin)
    endif()
endfunction()
