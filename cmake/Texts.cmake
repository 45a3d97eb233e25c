# Writes the game's own texts as C++ whenever CMake runs. If they have changed, Ninja runs CMake before it looks at the
# sources. A build step of its own would not work: the compilers list these files by relative paths, the step would by
# absolute ones, so Ninja would only notice the change in the second build.

set(TEXTS content/texts.txt)
set(TEXT_LISTS src/shared/helpers)
execute_process(COMMAND scripts/make-texts ${TEXTS} ${TEXT_LISTS}
    WORKING_DIRECTORY ${CMAKE_SOURCE_DIR}
    COMMAND_ERROR_IS_FATAL ANY)
set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS
    ${TEXTS} scripts/make-texts ${TEXT_LISTS}/CommonTextNames.inc ${TEXT_LISTS}/CommonTextEntries.inc)
