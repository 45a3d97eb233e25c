#include "debug/stories/StoryCheck.h"

#include "core/Files.h"
#include "engine/testing/EngineTest.h"

#include <gmock/gmock.h>

namespace {

using testing::Contains;
using testing::StartsWith;

class StoryCheckTest : public EngineTest {
protected:
    // Returns the mistakes in a story that consists of `lines`, without the file name at the beginning of each mistake.
    std::vector<std::string> Check(const std::string& lines)
    {
        constexpr std::string_view Name = "sce_1000110001.txt:";
        WriteTextFile(_content.Path() / "files/adv/ondemand/scenario/sce_1000110001.txt", "{ Main\n" + lines + "\n}");
        WriteTextFile(_content.Path() / "faces", "nod_01\nE_joy");
        WriteTextFile(_content.Path() / "files/adv/settings/character_tint_table.txt", "暗所:#202040");
        std::vector<std::string> mistakes;
        for (const std::string& mistake : StoryCheck(_content.Path(), _content.Path() / "faces").Run()) {
            if (const std::size_t at = mistake.find(Name); at != mistake.npos)
                mistakes.push_back(mistake.substr(at + Name.size()));
        }
        return mistakes;
    }

    TemporaryFolder _content;
};

TEST_F(StoryCheckTest, ReportsEachMistakeWithItsLine)
{
    const std::vector<std::pair<std::string, std::string>> mistakes{
        {"［踊る：］", "2: There is no command 踊る"},
        {"早安\n\n［待：long］", "4: \"long\" is not a number"},
        {"［Live2Dキャラ表示：米朵、位置：左］", "2: \"米朵\" is not a character that this script creates"},
        {"［Live2Dキャラ表情：全部、表情：E_joy］", "2: \"全部\" is not a character that this script creates"},
        {"［Live2Dキャラ作成：米朵、キャラ名：live2d_chara_9990001］", "2: \"live2d_chara_9990001\" is not a model"},
        {"［Live2Dキャラ作成：a］\n早安＠［Live2Dキャラ表情：a、表情：E_gloomy］", "3: \"E_gloomy\" is not a mood"},
        {"早安\n你好＠話：米朵", "3: After ＠ must follow a command"},
        {"早安＠［話：米朵］＠［待：1］", "2: After ＠ must follow a command"},
        {"［Live2Dキャラ作成：a］\n［Live2Dキャラアニメーション：a、アニメーション：nod_01,jump_01］",
         "3: \"nod_01,jump_01\" is not a list of motions"},
        {"［背景QZV：card_chara_000999999_0］", "2: \"card_chara_000999999_0\" is not in background_table.txt"},
        {"［キャラ作成：a］\n［キャラ作成：b］\n［表示：a＆b］", "4: \"a＆b\" is not an object"},
        {"［フェードイン：黒］\n［待：1］\n早安", "4: This is not visible"},
        {"［@SetSelect：］\n［@Selection：好］\n［@If：a=1］\n［@End：］", "2: This block has no ［@End：］"},
        {"［@End：］\n早安", "2: This ［@End：］ ends no block"},
        {"［音SE：boom］", "2: \"boom\" is not in sound_se_table.txt"},
        {"［キャラ作成：a］\n［背景：room］\n［消：a＆room］", "4: Do not remove a background with 消"},
        {"［音BGM：anthem］", "2: \"anthem\" is not in sound_bgm_table.txt"},
        {"［話：米朵\n早安", "2: This command does not end with ］"},
        {"［話：米朵］\n早安＠［話：老夏", "3: This command does not end with ］"},
        {"［タイトル：一］\n早安\n\n［音BGM停止：1］", "3: The music of the last screen is still playing here"},
        {"［@Call：PARK］", "2: This script has no scene PARK"},
        {"一二三四五六七八九十一二三四五六七八九十一二三",
         "2: A line of this text has 23 characters, but only 22 can be shown: 一二三"},
        {"早安\n午安\n晚安", "2: This text has 3 lines, but only 2 can be shown: 早安"},
        {"早安\n［待：1］", "3: An empty line is missing between the text and this command"},
        {"［音SE：鈴、音量：1］", " 音SE does not have the parameter 音量"},
        {"［Live2Dキャラ表情：米朵］", " Live2Dキャラ表情 needs the parameter 表情"},
    };
    for (const auto& [lines, complaint] : mistakes)
        EXPECT_THAT(Check(lines), Contains(StartsWith(complaint)));
}

TEST_F(StoryCheckTest, AnUnknownCommandCausesNoFurtherReports)
{
    EXPECT_THAT(Check("［踊る：］"), testing::ElementsAre("2: There is no command 踊る"));
}

TEST_F(StoryCheckTest, ReportsNothingForACorrectScript)
{
    EXPECT_THAT(Check("［Live2Dキャラ作成：a、キャラ名：live2d_chara_0410001］\n［Live2Dキャラ表示：a、位置："
                      "左、アニメーション：nod_01_E@E_joy］\n［Live2Dキャラボイス：a、キュー名：01］\n早安！\n\n"
                      "［フェードイン：黒］\n早安！＠［フェードアウト：黒］\n\n［@Parallel：］\r\n［@End：］\r\n"
                      "［タイトル：二］\n［音停止：］\n晚安！"),
                testing::IsEmpty());
}

} // namespace
