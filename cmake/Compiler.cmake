# Sets how everything is compiled and linked, and makes the precompiled headers.

set(CMAKE_EXPORT_COMPILE_COMMANDS ON)
set(CMAKE_RUNTIME_OUTPUT_DIRECTORY ${CMAKE_BINARY_DIR}/bin)

# ccache sees paths relative to the working tree, so that all trees of a machine can share their objects. A tree with a
# space in its name cannot take part. Its objects would come with lists of headers that contain this name, so other
# trees that use them would not notice changes to their own headers.
set(shared ${CMAKE_SOURCE_DIR})
if(shared MATCHES " ")
    set(shared "")
endif()
set(CMAKE_CXX_COMPILER_LAUNCHER
    env CCACHE_BASEDIR=${shared} CCACHE_NOHASHDIR=1 CCACHE_DEPEND=1 CCACHE_PCH_EXTSUM=1 CCACHE_INODECACHE=1
    CCACHE_SLOPPINESS=pch_defines,time_macros,locale ccache)
# Without scripts/relatively, Ninja would not recognize a name such as "Tom's tree", and would compile everything at
# each start.
if(NOT shared)
    file(RELATIVE_PATH relative ${CMAKE_BINARY_DIR} ${CMAKE_SOURCE_DIR})
    list(PREPEND CMAKE_CXX_COMPILER_LAUNCHER ${CMAKE_SOURCE_DIR}/scripts/relatively ${CMAKE_SOURCE_DIR} ${relative})
endif()

# Client and server must compute exactly the same score. So fused multiply-add and fast-math are not allowed.
set(COMPILE_FLAGS
    -std=c++23 -ffp-contract=off -g1 -fdebug-compilation-dir=. -pthread -DFMT_SHARED
    -Wall -Wextra -Werror -Wno-unused-parameter -Wno-missing-field-initializers)
add_link_options(-fuse-ld=mold -pthread -Wl,--as-needed)

if(SANITIZE)
    set(sanitizers -fsanitize=address,undefined -fno-sanitize-recover=all -fno-omit-frame-pointer)
    list(APPEND COMPILE_FLAGS ${sanitizers})
    add_link_options(${sanitizers})
endif()

# From 3.20 on, CMake writes absolute names into the list of a precompiled header's files. Below a folder such as "R&D",
# Ninja does not recognize them, and would compile everything each time.
cmake_policy(VERSION 3.19)

# Makes the interface library `flags-<name>`. It has the common flags, `optimisation`, and src/pch/<header> as a
# precompiled header. CMake's own precompiled headers contain absolute paths, so the trees could not share their
# objects.
function(add_compile_profile name header optimisation)
    set(pch ${CMAKE_BINARY_DIR}/pch/${name}.pch)
    file(RELATIVE_PATH sources ${CMAKE_BINARY_DIR} ${CMAKE_SOURCE_DIR}/src)
    add_custom_command(OUTPUT ${pch}
        COMMAND ${CMAKE_SOURCE_DIR}/scripts/precompile ${sources}/pch/${header} pch/${name}.pch
                ${CMAKE_CXX_COMPILER} ${COMPILE_FLAGS} ${optimisation} -I${sources}
        DEPENDS ${CMAKE_SOURCE_DIR}/scripts/precompile
        DEPFILE ${pch}.d
        COMMENT "Precompiling ${header}"
        VERBATIM)
    add_custom_target(pch-${name} DEPENDS ${pch})

    add_library(flags-${name} INTERFACE)
    add_dependencies(flags-${name} pch-${name})
    target_include_directories(flags-${name} INTERFACE ${CMAKE_SOURCE_DIR}/src)
    # The prefix map makes the file names in messages relative, so that they are also right when another tree has filled
    # the cache. The header is also included as text, for editors: clangd cannot read precompiled headers.
    target_compile_options(flags-${name} INTERFACE ${COMPILE_FLAGS} ${optimisation}
        -ffile-prefix-map=${CMAKE_SOURCE_DIR}/=
        "SHELL:-Xclang -fno-validate-pch" "SHELL:-include-pch pch/${name}.pch" "SHELL:-include pch/${header}")
endfunction()

# Code that runs for every frame, sample or byte is optimised. Screens and tests are not, because they compile three
# times faster that way.
add_compile_profile(engine      Standard.h   -O2)
add_compile_profile(tools       Game.h       -O2)
add_compile_profile(rules       Rules.h      -O1)
add_compile_profile(live        Client.h     -O1)
add_compile_profile(client      Client.h     -O0)
add_compile_profile(engine-test EngineTest.h -O0)
add_compile_profile(rules-test  RulesTest.h  -O0)
add_compile_profile(client-test ClientTest.h -O0)
