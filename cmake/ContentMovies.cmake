# The movies that content/movies cuts from pictures and music. The opening both ships with the program and is a download.

file(GLOB movie_sources CONFIGURE_DEPENDS ${CONTENT}/movies/*.py)
set(MOVIES ${RENDERED}/download/plain/movie/ondemand)

function(add_movie name)
    add_custom_command(OUTPUT ${MOVIES}/${name}.usm
        COMMAND ${CONTENT}/movies/make.py ${name} ${CMAKE_BINARY_DIR} ${MOVIES}/${name}.usm
        DEPENDS ${movie_sources} ${CMAKE_BINARY_DIR}/art-packaged.txt ${RENDERED}/art.txt ${ARGN}
        COMMENT "Cutting the movie ${name}"
        VERBATIM)
endfunction()

add_movie(opening ${PACKAGED}/plain/bgm/bgm_title.acb)
add_movie(music_0110001)

add_custom_command(OUTPUT ${PACKAGED}/plain/movie/opening.usm
    COMMAND ${CMAKE_COMMAND} -E copy ${MOVIES}/opening.usm ${PACKAGED}/plain/movie/opening.usm
    DEPENDS ${MOVIES}/opening.usm
    VERBATIM)

add_custom_target(movies DEPENDS ${PACKAGED}/plain/movie/opening.usm ${MOVIES}/music_0110001.usm)
add_dependencies(movies packaged-art media-art packaged-music)
add_dependencies(media movies)
