# Makes the game, the tools for content, and the test programs. Each only links the layers that it may use.

function(link_layers target)
    cmake_parse_arguments(PARSE_ARGV 1 arg "" "" "CODE;TESTING;TESTS")
    foreach(kind CODE TESTING TESTS)
        foreach(layer IN LISTS arg_${kind})
            foreach(objects IN LISTS ${layer}_${kind})
                target_sources(${target} PRIVATE $<TARGET_OBJECTS:${objects}>)
            endforeach()
        endforeach()
    endforeach()
    target_link_libraries(${target} PRIVATE libraries)
endfunction()

add_executable(yeli)
compile_with(yeli client src/main.cpp)
link_layers(yeli CODE core engine rules server client)

add_executable(yeli-server)
compile_with(yeli-server rules src/server/main.cpp)
link_layers(yeli-server CODE core rules server)
add_dependencies(yeli yeli-server)

file(GLOB tools CONFIGURE_DEPENDS RELATIVE ${CMAKE_SOURCE_DIR} src/tools/*/main.cpp)
foreach(main IN LISTS tools)
    string(REGEX REPLACE "src/tools/(.*)/main.cpp" "yeli-\\1" tool ${main})
    add_executable(${tool})
    compile_with(${tool} tools ${main})
    link_layers(${tool} CODE core engine rules tools)
endforeach()

# Makes the program <name>-tests from the tests of the layers TESTS. Also writes tests/<name>.txt, with which ./test
# finds the program for a folder.
function(add_test_program name)
    cmake_parse_arguments(PARSE_ARGV 1 arg "" "" "USES;TESTS")
    add_executable(${name}-tests)
    link_layers(${name}-tests CODE ${arg_USES} TESTING ${arg_USES} TESTS ${arg_TESTS})
    target_link_libraries(${name}-tests PRIVATE gmock gtest)

    set(files "")
    foreach(layer IN LISTS arg_TESTS)
        list(APPEND files ${${layer}_TEST_FILES})
    endforeach()
    list(JOIN files "\n" files)
    file(CONFIGURE OUTPUT tests/${name}.txt CONTENT "${files}")
endfunction()

add_test_program(core   TESTS core         USES core)
add_test_program(engine TESTS engine       USES core engine)
add_test_program(rules  TESTS rules server USES core rules server)
add_test_program(tools  TESTS tools        USES core engine rules tools)
add_test_program(client TESTS client       USES core engine rules server tools client)
add_dependencies(client-tests yeli floors)
