# Renders the voices for what characters say in the menus and when they are drawn. They follow from the tables and from
# the motifs of the characters. This file needs ContentSound.cmake.

file(GLOB_RECURSE menu_line_sources CONFIGURE_DEPENDS
    ${CONTENT}/tables/Live2DUIChatMaster*.txt ${CONTENT}/tables/CardMaster*.txt
    ${SOUND}/downloads/voice/ondemand/live/live_general_*.song)

# These tables tell which characters speak about luck, see menulines.py.
file(GLOB_RECURSE lucky_sources CONFIGURE_DEPENDS
    ${CONTENT}/tables/EventMaster*.txt ${CONTENT}/tables/SlotRewardMaster*.txt)

add_custom_command(OUTPUT ${CMAKE_BINARY_DIR}/menulines/rendered
    COMMAND ${STAMPED} ${CMAKE_BINARY_DIR}/menulines/rendered
        ${SOUND}/menulines.py ${CMAKE_BINARY_DIR}/menulines ${RENDERED}/download/plain/voice/ondemand
        ${CACHED} ${COMPOSE} ${RENDERER}
    DEPENDS ${SOUND}/menulines.py ${SOUND}/motifs.py ${menu_line_sources} ${lucky_sources} ${RENDERER}
    COMMENT "Rendering the voices for menus"
    VERBATIM)
add_custom_target(menu-voices DEPENDS ${CMAKE_BINARY_DIR}/menulines/rendered)
add_dependencies(menu-voices yeli-compose)
add_dependencies(media menu-voices)
