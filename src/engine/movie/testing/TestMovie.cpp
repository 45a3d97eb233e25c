#include "engine/movie/testing/TestMovie.h"

#include "core/Files.h"

#include <cstdio>

namespace Engine {

void WriteTestMovie(const std::filesystem::path& file, int seconds, bool withSound)
{
    const std::string command = fmt::format(
        "ffmpeg -nostdin -v error -f lavfi -i \"color=red:64x36:10,drawbox=c=blue:t=fill:enable='gte(mod(t,1),0.45)'\" "
        "{} -t {} -c:v mpeg4 -q:v 1 -c:a pcm_s16le -f matroska -",
        withSound ? "-f lavfi -i sine=440:r=44100" : "", seconds);
    FILE* encoder = popen(command.c_str(), "r");
    Bytes movie;
    for (int byte; encoder && (byte = std::fgetc(encoder)) != EOF;)
        movie.push_back(static_cast<std::uint8_t>(byte));
    if (!encoder || pclose(encoder) != 0)
        throw std::runtime_error("ffmpeg has made no movie");
    WriteFile(file, movie);
}

} // namespace Engine
