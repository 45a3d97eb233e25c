# The pictures that the programs in content/art draw.

set(ART ${CONTENT}/art)
file(GLOB_RECURSE art_sources CONFIGURE_DEPENDS ${ART}/*.py)

add_custom_command(OUTPUT ${CMAKE_BINARY_DIR}/art-packaged.txt
    COMMAND ${ART}/make.py packaged ${PACKAGED}/pictures ${CMAKE_BINARY_DIR}/art-packaged.txt
    DEPENDS ${art_sources}
    COMMENT "Drawing the title's pictures"
    VERBATIM)
add_custom_target(packaged-art DEPENDS ${CMAKE_BINARY_DIR}/art-packaged.txt)
add_dependencies(packaged packaged-art)
