# Makes the movies, which content/movies cuts from pictures and music. The opening ships with the program and is also a
# download.

file(GLOB movie_sources CONFIGURE_DEPENDS ${CONTENT}/movies/[^.]*.py)
set(MOVIES ${RENDERED}/download/plain/movie/ondemand)

function(add_movie name)
    add_custom_command(OUTPUT ${MOVIES}/${name}.usm
        COMMAND ${CONTENT}/movies/make.py ${name} ${CMAKE_BINARY_DIR} ${MOVIES}/${name}.usm
        DEPENDS ${movie_sources} ${CMAKE_BINARY_DIR}/art-packaged.txt ${RENDERED}/art.txt ${ARGN}
        COMMENT "Cutting the movie ${name}"
        VERBATIM)
endfunction()

add_movie(opening ${PACKAGED}/plain/bgm/bgm_title.acb)

# make.py lists the songs that have a movie.
execute_process(COMMAND ${CONTENT}/movies/make.py songs
    OUTPUT_VARIABLE song_movies
    COMMAND_ERROR_IS_FATAL ANY)
set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS ${CONTENT}/movies/make.py)
set(song_movie_files "")
foreach(name IN LISTS song_movies)
    add_movie(${name})
    list(APPEND song_movie_files ${MOVIES}/${name}.usm)
endforeach()

add_custom_command(OUTPUT ${PACKAGED}/plain/movie/opening.usm
    COMMAND ${CMAKE_COMMAND} -E copy ${MOVIES}/opening.usm ${PACKAGED}/plain/movie/opening.usm
    DEPENDS ${MOVIES}/opening.usm
    VERBATIM)

add_custom_target(movies DEPENDS ${PACKAGED}/plain/movie/opening.usm ${song_movie_files})
add_dependencies(movies packaged-art media-art packaged-music)
add_dependencies(media movies)
