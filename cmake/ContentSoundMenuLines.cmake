# The voices of the menus' lines follow from their table and from the speakers' motifs. It uses ContentSound.cmake.

file(GLOB_RECURSE menu_line_sources CONFIGURE_DEPENDS
    ${CONTENT}/tables/Live2DUIChatMaster*.txt ${SOUND}/downloads/voice/ondemand/live/live_general_*.song)

add_custom_command(OUTPUT ${CMAKE_BINARY_DIR}/menulines/rendered
    COMMAND ${SOUND}/menulines.py ${CMAKE_BINARY_DIR}/menulines ${RENDERED}/download/plain/voice/ondemand/live2d
        ${CACHED} ${COMPOSE} ${RENDERER}
    COMMAND ${CMAKE_COMMAND} -E touch ${CMAKE_BINARY_DIR}/menulines/rendered
    DEPENDS ${SOUND}/menulines.py ${menu_line_sources} ${RENDERER}
    COMMENT "Rendering the voices of the menus"
    VERBATIM)
add_custom_target(menu-voices DEPENDS ${CMAKE_BINARY_DIR}/menulines/rendered)
add_dependencies(menu-voices yeli-compose)
add_dependencies(media menu-voices)
