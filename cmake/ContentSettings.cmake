# The settings that client, server and packer share. The keys in them are kept outside the build folder, so that the
# player's data stays readable when that folder is made anew. They are inserted with every build, for whoever brings
# their data from another working tree also brings its keys, and those may be older than the build.

set(insertions)
foreach(name OrvelConfig.json Services.json)
    list(APPEND insertions COMMAND ${CMAKE_SOURCE_DIR}/scripts/insert-keys ${CONTENT}/settings/${name}
        ${CMAKE_SOURCE_DIR}/.keys ${CMAKE_BINARY_DIR}/${name})
endforeach()

add_custom_target(configuration ${insertions} COMMENT "Making the settings" VERBATIM)
add_dependencies(packaged configuration)
