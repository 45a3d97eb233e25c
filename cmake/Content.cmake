# Turns content/ into what the game reads. Each cmake/Content<Kind>.cmake hangs its rules on these targets:
#
#   packaged      what ships with the program and is quick to make, below build/packaged/
#   generated     tables and light downloads that programs make, below build/generated/
#   test-content  all that tests need besides; part of every build
#   media         songs, figures and cards, which take minutes to render, below build/rendered/
#   play-content  all that ./play needs

set(CONTENT ${CMAKE_SOURCE_DIR}/content)
set(PACKAGED ${CMAKE_BINARY_DIR}/packaged)
set(GENERATED ${CMAKE_BINARY_DIR}/generated)
set(RENDERED ${CMAKE_BINARY_DIR}/rendered)
set(CACHED ${CMAKE_SOURCE_DIR}/scripts/cached)
set(STAMPED ${CMAKE_SOURCE_DIR}/scripts/stamped)

add_custom_target(packaged)
add_custom_target(generated)
add_custom_target(media)
add_custom_target(test-content ALL)
add_custom_target(play-content)
add_dependencies(test-content packaged)
add_dependencies(play-content packaged media)

add_dependencies(engine-tests packaged)
foreach(program rules tools client)
    add_dependencies(${program}-tests test-content)
endforeach()

file(GLOB rules CONFIGURE_DEPENDS cmake/Content?*.cmake)
foreach(file IN LISTS rules)
    include(${file})
endforeach()
