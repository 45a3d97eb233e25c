# Finds the libraries that the programs use. Their Debian packages are listed in scripts/packages.txt.

find_package(PkgConfig REQUIRED)
pkg_check_modules(FOUND REQUIRED
    fmt liblz4 openssl zlib pugixml
    sdl2 glesv2 egl freetype2 harfbuzz libunibreak icu-uc icu-i18n libpng libjpeg
    grpc++ libcurl cpp-httplib sqlite3
    libavcodec libavformat libavutil libswscale libswresample flac opus)

add_library(libraries INTERFACE)
target_include_directories(libraries SYSTEM INTERFACE ${FOUND_INCLUDE_DIRS})
# These must be the same as when Debian compiled cpp-httplib, so that its classes have the same memory layout.
target_compile_definitions(libraries INTERFACE
    CPPHTTPLIB_OPENSSL_SUPPORT CPPHTTPLIB_ZLIB_SUPPORT CPPHTTPLIB_BROTLI_SUPPORT)
# The compiler prefers headers in /usr/local to those of Debian, so the linker must prefer the libraries there, too.
target_link_directories(libraries INTERFACE /usr/local/lib)
target_link_libraries(libraries INTERFACE ${FOUND_LIBRARIES} absl_synchronization fluidsynth)
