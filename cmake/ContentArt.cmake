# Draws the pictures of the programs in content/art.

set(ART ${CONTENT}/art)
file(GLOB_RECURSE art_sources CONFIGURE_DEPENDS ${ART}/[^.]*.py)

add_custom_command(OUTPUT ${CMAKE_BINARY_DIR}/art-packaged.txt
    COMMAND ${STAMPED} ${CMAKE_BINARY_DIR}/art-packaged.txt
        ${ART}/make.py packaged ${PACKAGED}/pictures ${CMAKE_BINARY_DIR}/art-packaged.txt
    DEPENDS ${art_sources}
    COMMENT "Drawing the title's pictures"
    VERBATIM)
add_custom_target(packaged-art DEPENDS ${CMAKE_BINARY_DIR}/art-packaged.txt)
add_dependencies(packaged packaged-art)

add_custom_command(OUTPUT ${CMAKE_BINARY_DIR}/art-generated.txt
    COMMAND ${STAMPED} ${CMAKE_BINARY_DIR}/art-generated.txt
        ${ART}/make.py generated ${GENERATED} ${CMAKE_BINARY_DIR}/art-generated.txt
    DEPENDS ${art_sources}
    COMMENT "Drawing the pictures of bundles"
    VERBATIM)
add_custom_target(generated-art DEPENDS ${CMAKE_BINARY_DIR}/art-generated.txt)
add_dependencies(generated generated-art)

# The tables decide which pictures can be downloaded. A build for tests does not draw these pictures, but checks that a
# program for each of them exists.
file(GLOB_RECURSE art_tables CONFIGURE_DEPENDS ${CONTENT}/tables/[^.]*.txt)

add_custom_command(OUTPUT ${CMAKE_BINARY_DIR}/art-checked
    COMMAND ${STAMPED} ${CMAKE_BINARY_DIR}/art-checked ${ART}/make.py check
    DEPENDS ${art_sources} ${art_tables}
    COMMENT "Checking the drawing programs"
    VERBATIM)
add_custom_target(art-check DEPENDS ${CMAKE_BINARY_DIR}/art-checked)
add_dependencies(test-content art-check)

# These pictures depend on two more things: the list of chapters shows the characters and places of the stories, and
# pages of tips show icons of the interface.
file(GLOB_RECURSE art_texts CONFIGURE_DEPENDS ${CONTENT}/files/adv/[^.]*.txt ${CONTENT}/pictures/ui/icons/[^.]*.svg)

add_custom_command(OUTPUT ${RENDERED}/art.txt
    COMMAND ${STAMPED} ${RENDERED}/art.txt ${ART}/make.py media ${RENDERED} ${RENDERED}/art.txt
    DEPENDS ${art_sources} ${art_tables} ${art_texts}
    COMMENT "Drawing people, cards and icons"
    USES_TERMINAL # shows the progress
    VERBATIM)
add_custom_target(media-art DEPENDS ${RENDERED}/art.txt)
add_dependencies(media media-art)
