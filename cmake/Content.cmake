# Turns content/ into the files that the game reads. Each cmake/Content<Kind>.cmake adds its steps to these targets:
#
#   packaged      what ships with the program and is quick to make, in build/packaged/
#   generated     tables and small downloads that programs write, in build/generated/
#   test-content  everything else that tests need; part of every build
#   media         songs, figures and cards, which take minutes to render, in build/rendered/
#   play-content  everything that ./play needs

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
