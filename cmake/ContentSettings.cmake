# The settings that client, server and packer share. The keys in them are kept outside the build folder, so that the
# player's data stays readable when that folder is made anew.

set(CONFIGURATION)
foreach(name OrvelConfig.json Services.json)
    add_custom_command(OUTPUT ${CMAKE_BINARY_DIR}/${name}
        COMMAND ${CMAKE_SOURCE_DIR}/scripts/insert-keys ${CONTENT}/settings/${name} ${CMAKE_SOURCE_DIR}/.keys
                ${CMAKE_BINARY_DIR}/${name}
        DEPENDS ${CONTENT}/settings/${name} ${CMAKE_SOURCE_DIR}/scripts/insert-keys
        COMMENT "Making ${name}"
        VERBATIM)
    list(APPEND CONFIGURATION ${CMAKE_BINARY_DIR}/${name})
endforeach()

add_custom_target(configuration DEPENDS ${CONFIGURATION})
add_dependencies(packaged configuration)
