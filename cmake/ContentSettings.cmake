# Writes the settings that client, server and packer share. Their keys are in .keys, outside the build folder, so that
# the player's data can still be read after that folder has been deleted. The keys are inserted in every build: players
# who copy their data from another working tree copy its .keys, too, and that file may be older than the last build.

set(insertions)
foreach(name OrvelConfig.json Services.json)
    list(APPEND insertions COMMAND ${CMAKE_SOURCE_DIR}/scripts/insert-keys ${CONTENT}/settings/${name}
        ${CMAKE_SOURCE_DIR}/.keys ${CMAKE_BINARY_DIR}/${name})
endforeach()

add_custom_target(configuration ${insertions} COMMENT "Making the settings" VERBATIM)
add_dependencies(packaged configuration)
