# Makes the skeletal figures of passers-by and characters on the town map. The pictures of the characters are made in
# ContentArt.cmake.

set(crowd ${GENERATED}/files/ondemand/spine_mob)
file(GLOB figure_programs CONFIGURE_DEPENDS
    ${CONTENT}/art/draw/[^.]*.py ${CONTENT}/art/figure/[^.]*.py ${CONTENT}/art/wear/[^.]*.py)
add_custom_command(OUTPUT ${crowd}/greetings.motions.txt # the file that passersby.py writes last
    COMMAND ${STAMPED} ${crowd}/greetings.motions.txt ${CONTENT}/figures/passersby.py ${crowd}
    DEPENDS ${CONTENT}/figures/passersby.py ${figure_programs}
    COMMENT "Drawing the passers-by"
    VERBATIM)

file(GLOB_RECURSE character_tables CONFIGURE_DEPENDS ${CONTENT}/tables/CharacterMaster*.txt)
add_custom_command(OUTPUT ${CMAKE_BINARY_DIR}/residents-written
    COMMAND ${STAMPED} ${CMAKE_BINARY_DIR}/residents-written
        ${CONTENT}/figures/residents.py ${GENERATED}/files/ondemand/spine
    DEPENDS ${CONTENT}/figures/residents.py ${CONTENT}/figures/passersby.py ${CONTENT}/art/pictures/residents.py
        ${character_tables}
    COMMENT "Rigging the figures of the residents"
    VERBATIM)

add_custom_target(generated-figures DEPENDS ${crowd}/greetings.motions.txt ${CMAKE_BINARY_DIR}/residents-written)
add_dependencies(generated generated-figures)
