# Reads all scripts of the stories as the game does, to check them, and renders their voices. This file needs
# ContentSound.cmake.

file(GLOB_RECURSE scripts CONFIGURE_DEPENDS ${CONTENT}/files/adv/[^.]*.txt)
file(GLOB_RECURSE episodes CONFIGURE_DEPENDS ${CONTENT}/tables/EpisodeMaster*.txt)
set(faces ${CMAKE_BINARY_DIR}/stories/faces.txt)

add_custom_command(OUTPUT ${faces}
    COMMAND ${ART}/make.py faces ${faces}
    DEPENDS ${ART}/make.py ${ART}/model/motions.py ${ART}/figure/moods.py
    COMMENT "Listing motions and moods"
    VERBATIM)

add_custom_command(OUTPUT ${CMAKE_BINARY_DIR}/stories/checked
    COMMAND ${STAMPED} ${CMAKE_BINARY_DIR}/stories/checked $<TARGET_FILE:yeli> --check-stories ${faces}
    DEPENDS yeli ${faces} ${scripts} ${episodes} ${SOUND}/downloads/adv/se/AdvSE.song
    COMMENT "Checking the stories"
    VERBATIM)
add_custom_target(stories ALL DEPENDS ${CMAKE_BINARY_DIR}/stories/checked)
add_dependencies(stories test-resources packaged)
add_dependencies(play-content stories)

set(STORY_RENDERER ${RENDERER} ${CMAKE_SOURCE_DIR}/src/tools/compose/voices/Voices.cpp)
add_custom_command(OUTPUT ${CMAKE_BINARY_DIR}/stories/voices
    COMMAND ${STAMPED} ${CMAKE_BINARY_DIR}/stories/voices
        ${SOUND}/storyvoices.py ${CMAKE_BINARY_DIR}/stories ${RENDERED}/download/plain/adv/ondemand/voice
        ${CACHED} ${COMPOSE} ${STORY_RENDERER}
    DEPENDS ${SOUND}/storyvoices.py ${SOUND}/motifs.py ${scripts} ${menu_line_sources} ${STORY_RENDERER}
    COMMENT "Rendering the voices of the stories"
    VERBATIM)
add_custom_target(story-voices DEPENDS ${CMAKE_BINARY_DIR}/stories/voices)
add_dependencies(story-voices yeli-compose)
add_dependencies(media story-voices)
