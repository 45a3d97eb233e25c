# Renders content/pictures/**/x.svg as packaged/pictures/**/x.png.

file(GLOB_RECURSE drawings CONFIGURE_DEPENDS RELATIVE ${CONTENT} ${CONTENT}/pictures/[^.]*.svg)
set(pictures "")
foreach(drawing IN LISTS drawings)
    cmake_path(REPLACE_EXTENSION drawing png OUTPUT_VARIABLE picture)
    add_custom_command(OUTPUT ${PACKAGED}/${picture}
        COMMAND ${CACHED} ${PACKAGED}/${picture} ${CONTENT}/${drawing}
                -- rsvg-convert ${CONTENT}/${drawing} -o ${PACKAGED}/${picture}
        DEPENDS ${CONTENT}/${drawing}
        COMMENT "Drawing ${picture}"
        VERBATIM)
    list(APPEND pictures ${PACKAGED}/${picture})
endforeach()

add_custom_target(packaged-pictures DEPENDS ${pictures})
add_dependencies(packaged packaged-pictures)
