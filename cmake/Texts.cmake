# Writes the game's own texts as C++ whenever CMake runs. If they have changed, Ninja runs CMake before it looks at the
# sources. A separate build step would not work. It would name these files by absolute paths, but the compilers list
# them by relative ones. So Ninja would only compile the new texts in the second build.

set(TEXTS content/texts.txt)
set(TEXT_LISTS src/shared/helpers)
execute_process(COMMAND scripts/make-texts ${TEXTS} ${TEXT_LISTS}
    WORKING_DIRECTORY ${CMAKE_SOURCE_DIR}
    COMMAND_ERROR_IS_FATAL ANY)
set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS
    ${TEXTS} scripts/make-texts ${TEXT_LISTS}/CommonTextNames.inc ${TEXT_LISTS}/CommonTextEntries.inc)
