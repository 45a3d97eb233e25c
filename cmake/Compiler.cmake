# How everything is compiled and linked, and the precompiled headers.

set(CMAKE_EXPORT_COMPILE_COMMANDS ON)
set(CMAKE_RUNTIME_OUTPUT_DIRECTORY ${CMAKE_BINARY_DIR}/bin)

# The cache sees paths relative to the working tree, so all trees of a machine share their objects. One with a space in its
# name has its own: ccache would leave that name in the lists of headers, and other trees would overlook edits of theirs.
set(shared ${CMAKE_SOURCE_DIR})
if(shared MATCHES " ")
    set(shared "")
endif()
set(CMAKE_CXX_COMPILER_LAUNCHER
    env CCACHE_BASEDIR=${shared} CCACHE_NOHASHDIR=1 CCACHE_DEPEND=1 CCACHE_PCH_EXTSUM=1 CCACHE_INODECACHE=1
    CCACHE_SLOPPINESS=pch_defines,time_macros,locale ccache)
if(NOT shared) # Ninja would not know a name such as "Tom's tree" again, and compile everything at each start.
    file(RELATIVE_PATH relative ${CMAKE_BINARY_DIR} ${CMAKE_SOURCE_DIR})
    list(PREPEND CMAKE_CXX_COMPILER_LAUNCHER ${CMAKE_SOURCE_DIR}/scripts/relatively ${CMAKE_SOURCE_DIR} ${relative})
endif()

# Client and server must agree to the last point of a score: no fused multiply-add, no fast-math.
set(COMPILE_FLAGS
    -std=c++23 -ffp-contract=off -g1 -fdebug-compilation-dir=. -pthread -DFMT_SHARED
    -Wall -Wextra -Werror -Wno-unused-parameter -Wno-missing-field-initializers)
add_link_options(-fuse-ld=mold -pthread -Wl,--as-needed)

if(SANITIZE)
    set(sanitizers -fsanitize=address,undefined -fno-sanitize-recover=all -fno-omit-frame-pointer)
    list(APPEND COMPILE_FLAGS ${sanitizers})
    add_link_options(${sanitizers})
endif()

# From 3.20 on CMake rewrites the list of a precompiled header's files with absolute names. Ninja does not know these again
# below a folder such as "R&D", and would compile everything anew each time.
cmake_policy(VERSION 3.19)

# Makes the interface library `flags-<name>`: the common flags, `optimisation`, and src/pch/<header> precompiled.
# CMake's own precompiled headers hold absolute paths and would defeat the cache between trees.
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
    # The names of source files in messages are those of this tree, whoever has filled the cache. The header itself is for
    # editors: clangd reads nothing precompiled.
    target_compile_options(flags-${name} INTERFACE ${COMPILE_FLAGS} ${optimisation}
        -ffile-prefix-map=${CMAKE_SOURCE_DIR}/=
        "SHELL:-Xclang -fno-validate-pch" "SHELL:-include-pch pch/${name}.pch" "SHELL:-include pch/${header}")
endfunction()

# What runs for every frame, sample or byte is optimised. Screens and tests compile three times faster without.
add_compile_profile(engine      Standard.h   -O2)
add_compile_profile(tools       Game.h       -O2)
add_compile_profile(rules       Rules.h      -O1)
add_compile_profile(live        Client.h     -O1)
add_compile_profile(client      Client.h     -O0)
add_compile_profile(engine-test EngineTest.h -O0)
add_compile_profile(rules-test  RulesTest.h  -O0)
add_compile_profile(client-test ClientTest.h -O0)
