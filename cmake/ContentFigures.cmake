# The skeletal figures of the town's crowd.

set(crowd ${GENERATED}/files/ondemand/spine_mob)
add_custom_command(OUTPUT ${crowd}/greetings.motions.txt # the last file that is written
    COMMAND ${CONTENT}/figures/passersby.py ${crowd}
    DEPENDS ${CONTENT}/figures/passersby.py
    COMMENT "Drawing the passers-by"
    VERBATIM)
add_custom_target(generated-figures DEPENDS ${crowd}/greetings.motions.txt)
add_dependencies(generated generated-figures)
