# The settings that client, server and packer share. The keys in them are kept outside the build folder, so that the
# player's data stays readable when that folder is made anew.

set(CONFIGURATION ${CMAKE_BINARY_DIR}/OrvelConfig.json)
add_custom_command(OUTPUT ${CONFIGURATION}
    COMMAND ${CMAKE_SOURCE_DIR}/scripts/insert-keys ${CONTENT}/settings/OrvelConfig.json ${CMAKE_SOURCE_DIR}/.keys
            ${CONFIGURATION}
    DEPENDS ${CONTENT}/settings/OrvelConfig.json ${CMAKE_SOURCE_DIR}/scripts/insert-keys
    COMMENT "Making the settings file"
    VERBATIM)

add_custom_target(configuration DEPENDS ${CONFIGURATION})
add_dependencies(packaged configuration)
