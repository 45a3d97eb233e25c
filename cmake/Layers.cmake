# Assigns every source file to a layer by its path, and makes an object library for each folder and layer.
#
#   core    core/
#   engine  engine/
#   rules   shared/ and master/, except for files that end in Client.cpp or ClientTest.cpp
#   server  server/, with the same exception
#   tools   tools/
#   client  everything else
#
# Files that end in Test.cpp are tests. Folders named testing/ hold what several tests use.
# Afterwards <layer>_CODE, <layer>_TESTING and <layer>_TESTS list the object libraries, <layer>_TEST_FILES the tests.

function(layer_of file result)
    if(file MATCHES "^(core|testing)/")
        set(layer core)
    elseif(file MATCHES "^(engine|tools)/")
        set(layer ${CMAKE_MATCH_1})
    elseif(file MATCHES "Client(Test)?\\.cpp$")
        set(layer client)
    elseif(file MATCHES "^(shared/|master/)")
        set(layer rules)
    elseif(file MATCHES "^server/")
        set(layer server)
    else()
        set(layer client)
    endif()
    set(${result} ${layer} PARENT_SCOPE)
endfunction()

function(profile_of file layer kind result)
    if(NOT kind STREQUAL CODE)
        if(layer STREQUAL engine)
            set(profile engine-test)
        elseif(layer STREQUAL client)
            set(profile client-test)
        else()
            set(profile rules-test)
        endif()
    elseif(layer STREQUAL core)
        set(profile engine)
    elseif(layer STREQUAL server)
        set(profile rules)
    elseif(file MATCHES "^live/" AND NOT file MATCHES "^live/result/")
        set(profile live)
    else()
        set(profile ${layer})
    endif()
    set(${result} ${profile} PARENT_SCOPE)
endfunction()

function(compile_with target profile source)
    target_sources(${target} PRIVATE ${source})
    target_link_libraries(${target} PRIVATE flags-${profile} libraries)
    set_property(SOURCE ${source} PROPERTY OBJECT_DEPENDS ${CMAKE_BINARY_DIR}/pch/${profile}.pch)
endfunction()

# [^.], here and in the files for the content, leaves out the links .#X.cpp that Emacs makes for files with unsaved
# changes.
file(GLOB_RECURSE sources CONFIGURE_DEPENDS RELATIVE ${CMAKE_SOURCE_DIR}/src src/[^.]*.cpp)
list(FILTER sources EXCLUDE REGEX "(^|/)main\\.cpp$")

foreach(file IN LISTS sources)
    layer_of(${file} layer)
    if(file MATCHES "(^|/)testing/")
        set(kind TESTING)
    elseif(file MATCHES "Test\\.cpp$")
        set(kind TESTS)
        list(APPEND ${layer}_TEST_FILES ${file})
    else()
        set(kind CODE)
    endif()

    cmake_path(GET file PARENT_PATH folder)
    string(TOLOWER "${folder}.${layer}-${kind}" target)
    string(REPLACE "/" "." target ${target})
    if(NOT TARGET ${target})
        add_library(${target} OBJECT EXCLUDE_FROM_ALL)
        list(APPEND ${layer}_${kind} ${target})
    endif()
    profile_of(${file} ${layer} ${kind} profile)
    compile_with(${target} ${profile} src/${file})
    # Only the files named by DEBUG get full debug information, which would make the programs several times as large. In
    # all other files, a debugger only shows lines and calls.
    if(DEBUG AND "src/${file}" MATCHES "${DEBUG}")
        set_property(SOURCE src/${file} APPEND PROPERTY COMPILE_OPTIONS -g -fstandalone-debug -O0)
    endif()
endforeach()

# This file makes minutes of sound. Without optimisation, that would take longer than the tests that use the sound.
set_source_files_properties(src/engine/audio/testing/TestSounds.cpp PROPERTIES COMPILE_OPTIONS -O2)

# These files use status codes beyond the seventeen of gRPC's enumeration. gRPC transmits them, but the sanitizer would
# report them.
if(SANITIZE)
    set_source_files_properties(src/engine/net/RpcConnection.cpp src/server/transport/CallListener.cpp
        PROPERTIES COMPILE_OPTIONS -fno-sanitize=enum)
    # This file asks the compiler to vectorize a loop. The sanitizers prevent that, and the compiler would warn about
    # it.
    set_source_files_properties(src/engine/text/DistanceField.cpp PROPERTIES COMPILE_OPTIONS -Wno-pass-failed)
endif()

# Checks that lower layers do not include higher ones.
add_custom_target(floors COMMAND ${CMAKE_SOURCE_DIR}/scripts/check-floors COMMENT "Checking the floors" VERBATIM)
