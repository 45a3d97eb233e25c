# The game's own texts as C++. They are written whenever CMake runs, and Ninja runs it again before it looks at the
# sources when they have changed. As a step of its own this would be overlooked until the second build: the compilers
# know these lists by relative paths, and their steps by absolute ones.

set(TEXTS content/texts.txt)
set(TEXT_LISTS src/shared/helpers)
execute_process(COMMAND scripts/make-texts ${TEXTS} ${TEXT_LISTS}
    WORKING_DIRECTORY ${CMAKE_SOURCE_DIR}
    COMMAND_ERROR_IS_FATAL ANY)
set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS
    ${TEXTS} scripts/make-texts ${TEXT_LISTS}/CommonTextNames.inc ${TEXT_LISTS}/CommonTextEntries.inc)
