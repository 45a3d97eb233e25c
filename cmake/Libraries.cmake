# The libraries that we call. Their Debian packages stand in scripts/packages.txt.

find_package(PkgConfig REQUIRED)
pkg_check_modules(FOUND REQUIRED
    fmt liblz4 openssl zlib pugixml
    sdl2 glesv2 egl freetype2 harfbuzz libunibreak icu-uc icu-i18n libpng libjpeg
    grpc++ libcurl cpp-httplib sqlite3
    libavcodec libavformat libavutil libswscale libswresample flac opus)

add_library(libraries INTERFACE)
target_include_directories(libraries SYSTEM INTERFACE ${FOUND_INCLUDE_DIRS})
# cpp-httplib's classes must be laid out as they were when Debian compiled it.
target_compile_definitions(libraries INTERFACE
    CPPHTTPLIB_OPENSSL_SUPPORT CPPHTTPLIB_ZLIB_SUPPORT CPPHTTPLIB_BROTLI_SUPPORT)
# One in /usr/local goes before Debian's library of that name, as its headers do for the compiler.
target_link_directories(libraries INTERFACE /usr/local/lib)
target_link_libraries(libraries INTERFACE ${FOUND_LIBRARIES} absl_synchronization fluidsynth)
