# Packs everything that the client downloads. Tables, files and bundles come from content/, and from two folders of
# the build:
#
#   build/generated/   {tables,files,bundles}/, from the target `generated`: small files, which tests need too
#   build/rendered/    {download,bundles}/, from the target `media`: only for ./play
#
# The packer runs in every build, because only the packer knows all its sources. It does not repeat work.

add_custom_target(test-resources
    COMMAND yeli-pack ${CMAKE_BINARY_DIR}/resources ${CONTENT} ${GENERATED}
    COMMENT "Packing the content for tests"
    VERBATIM)
add_dependencies(test-resources configuration generated)
add_dependencies(test-content test-resources)

add_custom_target(play-resources
    COMMAND yeli-pack --with-media ${CMAKE_BINARY_DIR}/resources-play ${CONTENT} ${GENERATED} ${RENDERED}
    COMMENT "Packing the content"
    VERBATIM)
add_dependencies(play-resources configuration generated media)
add_dependencies(play-content play-resources)
