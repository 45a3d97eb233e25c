#include "debug/stories/StoryCheck.h"

#include "core/Files.h"
#include "engine/testing/EngineTest.h"

#include <gmock/gmock.h>

namespace {

using testing::Contains;

class StoryCheckTest : public EngineTest {
protected:
    // Returns the mistakes in a story that consists of `lines`. The file's name, with which each begins, is left out.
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

TEST_F(StoryCheckTest, TellsEachMistakeWithItsLine)
{
    const std::vector<std::pair<std::string, std::string>> mistakes{
        {"［踊る：］", "2: There is no command 踊る"},
        {"早安\n\n［待：long］", "4: \"long\" is no number"},
        {"［Live2Dキャラ表示：米朵、位置：左］", "2: There is no character 米朵"},
        {"［Live2Dキャラ表情：全部、表情：E_joy］", "2: There is no character 全部"},
        {"［Live2Dキャラ作成：米朵、キャラ名：live2d_chara_9990001］", "2: There is no model live2d_chara_9990001"},
        {"［Live2Dキャラ作成：a］\n早安＠［Live2Dキャラ表情：a、表情：E_gloomy］", "3: There is no mood E_gloomy"},
        {"早安\n你好＠話：米朵", "3: Behind ＠ goes a command in brackets, of those that may stand there"},
        {"早安＠［話：米朵］＠［待：1］", "2: Behind ＠ goes a command in brackets, of those that may stand there"},
        {"［Live2Dキャラ作成：a］\n［Live2Dキャラアニメーション：a、アニメーション：nod_01,jump_01］",
         "3: There is no motion nod_01,jump_01"},
        {"［背景QZV：card_chara_000999999_0］", "2: There is no backdrop card_chara_000999999_0"},
        {"［キャラ作成：a］\n［キャラ作成：b］\n［表示：a＆b］", "4: There is no object a＆b"},
        {"［フェードイン：黒］\n［待：1］\n早安", "4: The cover hides this"},
        {"［@SetSelect：］\n［@Selection：好］\n［@If：a=1］\n［@End：］", "2: This block has no ［@End：］"},
        {"［@End：］\n早安", "2: There is no block to end"},
        {"［音SE：boom］", "2: There is no sound effect boom"},
        {"［キャラ作成：a］\n［背景：room］\n［消：a＆room］", "4: No other backdrop could come after room"},
        {"［音BGM：anthem］", "2: There is no music anthem"},
        {"［話：米朵\n早安", "2: This command does not end with ］"},
        {"［話：米朵］\n早安＠［話：老夏", "3: This command does not end with ］"},
        {"［タイトル：一］\n早安\n\n［音BGM停止：1］", "3: The music of the screen before goes on here"},
        {"［@Call：PARK］", "2: There is no scene PARK"},
        {"一二三四五六七八九十一二三四五六七八九十一二三", "2: 想定文字数より多いです 想定文字数 22 : 対象文字数 "
                                                           "23：内容 一二三四五六七八九十一二三四五六七八九十一二三"},
    };
    for (const auto& [lines, complaint] : mistakes)
        EXPECT_THAT(Check(lines), Contains(complaint));
}

TEST_F(StoryCheckTest, HasNothingToSayAboutASoundScript)
{
    EXPECT_THAT(Check("［Live2Dキャラ作成：a、キャラ名：live2d_chara_0410001］\n［Live2Dキャラ表示：a、位置："
                      "左、アニメーション：nod_01_E@E_joy］\n［Live2Dキャラボイス：a、キュー名：01］\n早安！\n\n"
                      "［フェードイン：黒］\n早安！＠［フェードアウト：黒］\n\n［@Parallel：］\r\n［@End：］\r\n"
                      "［タイトル：二］\n［音停止：］\n晚安！"),
                testing::IsEmpty());
}

} // namespace
