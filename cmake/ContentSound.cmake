# Renders each score of content/sound/packaged/ and content/sound/downloads/ into the bank of the same name.

set(SOUND ${CONTENT}/sound)
set(COMPOSE $<TARGET_FILE:yeli-compose>)

# A bank is rendered again when one of these files changes, but not when another part of the program changes.
set(folders dsp score instruments mix banks)
list(TRANSFORM folders REPLACE ".+" "${CMAKE_SOURCE_DIR}/src/tools/compose/\\0/[^.]*")
file(GLOB RENDERER CONFIGURE_DEPENDS ${folders} ${CMAKE_SOURCE_DIR}/src/engine/audio/sheet/[^.]*Codec.cpp)
list(FILTER RENDERER EXCLUDE REGEX "(Test\\.cpp|[~#])$") # leaves out tests, and copies that editors make
list(APPEND RENDERER ${SOUND}/recipes.txt
    ${CMAKE_SOURCE_DIR}/src/engine/audio/sheet/CueSheetBuilder.cpp
    ${CMAKE_SOURCE_DIR}/src/engine/audio/sheet/CueSheetFile.cpp)

# Mixing a song takes 600 MB. All songs together may take a third of the machine's memory, because the drawing programs
# run at the same time.
cmake_host_system_information(RESULT megabytes QUERY TOTAL_PHYSICAL_MEMORY)
math(EXPR songs_at_once "${megabytes} / 3 / 600")
if(songs_at_once LESS 1)
    set(songs_at_once 1)
elseif(songs_at_once GREATER 4)
    set(songs_at_once 4)
endif()
set_property(GLOBAL APPEND PROPERTY JOB_POOLS sound=${songs_at_once})

# add_banks(TARGET SOURCE_FOLDER OUTPUT_ROOT PATTERN...)
function(add_banks target source root)
    set(banks "")
    foreach(pattern IN LISTS ARGN)
        file(GLOB_RECURSE scores CONFIGURE_DEPENDS RELATIVE ${source} ${source}/${pattern})
        foreach(score IN LISTS scores)
            cmake_path(REPLACE_EXTENSION score acb OUTPUT_VARIABLE name)
            set(bank ${root}/plain/${name})
            set(inputs ${source}/${score} ${RENDERER})
            if(score MATCHES "^music/")
                list(APPEND inputs ${CONTENT}/settings/SongKeys.json)
            endif()
            add_custom_command(OUTPUT ${bank}
                COMMAND ${CACHED} ${bank} ${inputs} -- nice ${COMPOSE} bank ${source}/${score} ${bank}
                DEPENDS ${inputs}
                JOB_POOL sound
                COMMENT "Rendering ${name}"
                VERBATIM)
            list(APPEND banks ${bank})
            set_property(GLOBAL APPEND_STRING PROPERTY CUE_SHEETS "${name}\n")
        endforeach()
    endforeach()
    add_custom_target(${target} DEPENDS ${banks})
    add_dependencies(${target} yeli-compose)
endfunction()

add_banks(interface-sounds ${SOUND}/packaged ${PACKAGED} OutgameSE.song)
add_dependencies(test-content interface-sounds)

add_banks(packaged-music ${SOUND}/packaged ${PACKAGED} bgm/[^.]*.song)
# The order in which a player needs them.
add_banks(downloaded-sounds ${SOUND}/downloads ${RENDERED}/download
    music/[^.]*.song se/[^.]*.song voice/[^.]*.song bgm/[^.]*.song adv/se/[^.]*.song adv/ondemand/bgm/[^.]*.song)
add_dependencies(media interface-sounds packaged-music downloaded-sounds)

# Checks that every cue sheet that is named exists. Otherwise one could only find out by listening that a sound is
# missing.
get_property(sheets GLOBAL PROPERTY CUE_SHEETS)
file(WRITE ${CMAKE_BINARY_DIR}/cue-sheets.txt "${sheets}")
add_custom_target(cue-sheets
    COMMAND ${CMAKE_SOURCE_DIR}/scripts/check-cue-sheets ${CMAKE_BINARY_DIR}/cue-sheets.txt
    COMMENT "Checking the cue sheets"
    VERBATIM)
add_dependencies(generated cue-sheets)

# Charts are quick to make, so they are made again whenever the program changes. All of them are made together, after
# the old ones have been deleted. Otherwise the charts of a song that has been removed would still be packed.
file(GLOB songs CONFIGURE_DEPENDS ${SOUND}/downloads/music/[^.]*.song)
list(TRANSFORM songs REPLACE "song$" "chart" OUTPUT_VARIABLE charts)
add_custom_command(OUTPUT ${CMAKE_BINARY_DIR}/charts.done
    COMMAND ${CMAKE_COMMAND} -E rm -rf
            ${CMAKE_BINARY_DIR}/charts.done ${GENERATED}/tables ${GENERATED}/files/ondemand/chart
    COMMAND ${STAMPED} ${CMAKE_BINARY_DIR}/charts.done ${COMPOSE} charts ${GENERATED} ${charts}
    DEPENDS yeli-compose ${songs} ${charts} ${SOUND}/recipes.txt
    COMMENT "Making charts"
    VERBATIM)
add_custom_target(charts DEPENDS ${CMAKE_BINARY_DIR}/charts.done)
add_dependencies(generated charts)

# Deletes the banks of songs that no longer have a score. Otherwise players would still download them.
file(GLOB banks RELATIVE ${RENDERED}/download/plain ${RENDERED}/download/plain/music/*.acb)
foreach(bank IN LISTS banks)
    cmake_path(REPLACE_EXTENSION bank song OUTPUT_VARIABLE score)
    if(NOT EXISTS ${SOUND}/downloads/${score})
        file(REMOVE ${RENDERED}/download/plain/${bank})
    endif()
endforeach()
