#include "debug/play/PlayOptions.h"

#include "core/Strings.h"

TEST(PlayOptions, OptionsWorkTogether)
{
    const auto options =
        PlayOptions::Parse(Split("--until Home --size 2400x1080 r2vx://open?p=1 --picture a.png", ' '));
    EXPECT_EQ(options.until, "Home");
    EXPECT_EQ(options.picture, "a.png");
    EXPECT_EQ(std::pair(options.width, options.height), std::pair(2400, 1080));
    EXPECT_EQ(options.link, "r2vx://open?p=1");
}

TEST(PlayOptions, MistakesAreRefused)
{
    for (const char* line :
         {"--scene", "--scene --fresh", "--size 1920", "--size 0x5", "--frsh", "Home", "--fresh --data d"})
        EXPECT_THROW(PlayOptions::Parse(Split(line, ' ')), std::invalid_argument) << line;
}
