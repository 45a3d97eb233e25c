#pragma once

#include <filesystem>

namespace Engine {

// Writes a movie of 64 × 36 pixels and ten pictures a second, whatever the file's ending. Its pictures are red in
// the first half of every second and blue in the other; its sound, if any, is a tone of 440 Hz.
void WriteTestMovie(const std::filesystem::path& file, int seconds = 1, bool withSound = false);

} // namespace Engine
