#include "debug/play/PlayOptions.h"

#include "core/Strings.h"

TEST(PlayOptions, SeveralOptionsCanBeCombined)
{
    const auto options =
        PlayOptions::Parse(Split("--until Home --size 2400x1080 r2vx://open?p=1 --picture a.png", ' '));
    EXPECT_EQ(options.until, "Home");
    EXPECT_EQ(options.picture, "a.png");
    EXPECT_EQ(std::pair(options.width, options.height), std::pair(2400, 1080));
    EXPECT_EQ(options.link, "r2vx://open?p=1");
}

TEST(PlayOptions, AnEpisodeIsChosenByItsScriptsName)
{
    const auto episode = PlayOptions::Parse({{"--episode", "sce_6000001101"}}).episode;
    EXPECT_EQ(episode->Category, EpisodeCategory::Character);
    EXPECT_EQ(episode->Id, 1101);
}

TEST(PlayOptions, InvalidOptionsAreRefused)
{
    for (const char* line :
         {"--scene", "--scene --fresh", "--size 1920", "--size 0x5", "--frsh", "Home", "--fresh --data d", "--pause 3",
          "--film 1", "--date tomorrow", "--linger long", "--episode sce_8000000001", "--episode 110001"})
        EXPECT_THROW(PlayOptions::Parse(Split(line, ' ')), std::invalid_argument) << line;
}
