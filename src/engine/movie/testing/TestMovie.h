#pragma once

#include <filesystem>

namespace Engine {

// Writes a movie of 64 × 36 pixels with ten pictures a second. The format does not depend on the file's name. The
// pictures are red in the first half of every second and blue in the second half. The sound, if any, is a tone of 440
// Hz.
void WriteTestMovie(const std::filesystem::path& file, int seconds = 1, bool withSound = false);

} // namespace Engine
