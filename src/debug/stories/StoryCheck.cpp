#include "debug/stories/StoryCheck.h"

#include "assets/loaders/IAssetLoader.h"
#include "core/Files.h"
#include "core/Places.h"
#include "core/Strings.h"
#include "engine/layout/Layouts.h"
#include "framework/adv/ADVAssetLoader.h"
#include "framework/adv/ADVPlayParams.h"
#include "framework/adv/ADVScenePlayer.h"
#include "framework/adv/ADVSoundManager.h"
#include "framework/adv/ADVTable.h"
#include "framework/adv/ADVUtility.h"
#include "framework/adv/commands/ADVCommandCallScene.h"
#include "framework/adv/commands/ADVCommandMessage.h"
#include "framework/adv/commands/ADVCommandParameterDictionary.h"
#include "framework/adv/message/ADVMessageManager.h"
#include "framework/adv/script/ADVScriptText.h"
#include "framework/adv/view/ADVEffectManagerQZV.h"
#include "master/cards/CardMaster.h"
#include "master/characters/CharacterMaster.h"
#include "master/episodes/EpisodeMaster.h"
#include "shared/resources/PublishedRevision.h"

#include <regex>
#include <typeindex>

using namespace Orvel::ADV;
using Orvel::AssetManagement::PublishedRevision;
using Words = Orvel::Addons::Live2D::ADVCommandParameterDictionary;

namespace {

constexpr const char* CommonScript = "common";
constexpr const char* Everybody = "全部";
const std::string Folder = "content/files/";

// Loads the scripts from their source files, which have not been packed yet.
struct SourceLoader : IAssetLoader {
    explicit SourceLoader(std::filesystem::path folder) : _folder(std::move(folder)) {}

    Task<Asset> LoadAssetAsync(std::string path, AssetKind kind) override
    {
        const auto text = kind == AssetKind::Text ? ReadTextFile(_folder / path, IfMissing::Silent) : std::nullopt;
        return DoneTask(text ? Asset(*text) : Asset());
    }

    std::filesystem::path _folder;
};

std::string NameOf(const ADVCommandBase& command)
{
    static const auto names = [] {
        std::map<std::type_index, std::string> byType;
        for (const auto& [name, make] : Orvel::ADV::Detail::CommandRegistry()) {
            const std::shared_ptr<ADVCommandBase> made = make();
            const ADVCommandBase& sample = *made;
            byType.emplace(typeid(sample), name);
        }
        return byType;
    }();
    const auto found = names.find(typeid(command));
    return found == names.end() ? "" : found->second;
}

std::set<std::string> ScriptNames(const std::filesystem::path& folder)
{
    std::set<std::string> names;
    for (const auto& entry : std::filesystem::directory_iterator(folder)) {
        if (entry.is_regular_file() && entry.path().extension() == ".txt") // editors leave other files there
            names.insert(entry.path().stem().string());
    }
    names.erase(CommonScript);
    return names;
}

std::set<std::string> CuesOf(const std::filesystem::path& score)
{
    std::set<std::string> cues;
    std::istringstream lines(ReadTextFile(score, IfMissing::Silent).value_or(""));
    for (std::string line, word, id, name; std::getline(lines, line);) {
        if (std::istringstream(line) >> word >> id >> name && word == "cue")
            cues.insert(name);
    }
    return cues;
}

// Translates what the parser and the message window log in Japanese.
std::string InEnglish(std::string text)
{
    static const std::pair<std::regex, const char*> messages[] = {
        {std::regex("会話直後にコマンドが設置されています"),
         "An empty line is missing between the text and this command"},
        {std::regex("「(.+)」にて必須パラメータ「(.+)」が存在しません"), "$1 needs the parameter $2"},
        {std::regex("「(.+)」にて不明なパラメータがあります："), "$1 does not have the parameter "},
        {std::regex("必須パラメータ不足"), "A parameter is missing"},
        {std::regex("想定行数より多いセリフです 想定行数 (\\d+) : 対象行数 (\\d+)：内容 "),
         "This text has $2 lines, but only $1 can be shown: "},
        {std::regex("想定文字数より多いです 想定文字数 (\\d+) : 対象文字数 (\\d+)：内容 "),
         "A line of this text has $2 characters, but only $1 can be shown: "},
    };
    for (const auto& [japanese, english] : messages)
        text = std::regex_replace(text, japanese, english);
    return text;
}

} // namespace

StoryCheck::StoryCheck(std::filesystem::path content, const std::filesystem::path& motionsAndMoods)
    : _content(std::move(content)), _soundEffects(CuesOf(_content / "sound/downloads/adv/se/AdvSE.song"))
{
    for (const std::string& name : Split(ReadTextFile(motionsAndMoods).value_or(""), '\n'))
        _faces.insert(name);
}

std::vector<std::string> StoryCheck::Run()
{
    if (const auto revision = PublishedRevision::Current(PublishedRevision::TestFolder()))
        revision->UseTables();
    ADVAssetLoader::SetLoader(std::make_shared<SourceLoader>(_content / "files"));
    ADVPlayParams::Instance().Config = Layouts::LoadData<ADVConfig>("ADVConfig");
    ADVDebugLog::SkipEditorLogType = {LogType::Error, LogType::Warning, LogType::Assert, LogType::Exception,
                                      LogType::Default};
    ADVDebugLog::ShowLog = [this](const std::string& text, LogType level) {
        // A line that cannot be parsed is logged twice. Only the second message names the file and the line.
        const std::size_t last = text.rfind('\n') + 1;
        if (level != LogType::Error || text.starts_with("コマンド："))
            return;
        if (text.substr(last).starts_with(ADVFolderPath::ScenarioDataFolderPath))
            _mistakes.push_back(Folder + text.substr(last));
        else
            Report(_place, text);
    };

    const std::set<std::string> scripts = ScriptNames(_content / "files" / ADVFolderPath::ScenarioDataFolderPath);
    for (const std::string& name : scripts)
        CheckScript(name);
    CheckEpisodes(scripts);
    ADVDebugLog::ShowLog = nullptr;
    std::ranges::transform(_mistakes, _mistakes.begin(), InEnglish);
    return _mistakes;
}

void StoryCheck::CheckScript(const std::string& name)
{
    _place = ADVFolderPath::ScenarioDataFolderPath + "/" + name + ".txt";
    const auto player = std::make_shared<ADVScenePlayer>();
    try {
        player->LoadFileAsync(name).Result();
    } catch (const ADVScriptError& error) {
        if (_mistakes.empty() || _mistakes.back() != Folder + error.what())
            _mistakes.push_back(Folder + error.what());
        _notLoaded.insert(name);
        return;
    }

    CheckEnds();

    Script script;
    ADVCommandList commands;
    for (const auto& [scene, data] : player->SceneDataDictionary()) {
        script.scenes.insert(scene);
        const ADVCommandList inScene = data.GetCommandListAll();
        CheckCovers(inScene);
        CheckOpeningMusic(inScene);
        commands.insert(commands.end(), inScene.begin(), inScene.end());
    }
    if (!script.scenes.contains("Main")) {
        Report(_place, "The scene \"Main\" is missing. It begins with \"{ Main\" and ends with \"}\"");
        _notLoaded.insert(name);
    }
    for (const auto& command : commands) {
        const std::string kind = NameOf(*command);
        ADVCommandParams params(kind);
        command->DeclareParameters(params);
        if (const std::string* object = params.TextOf(ADVCommandParams::Positional);
            object && (kind.contains("作成") || kind.starts_with("背景"))) {
            script.objects.insert(*object);
            if (kind.starts_with("背景"))
                script.backdrops.insert(*object);
        }
    }
    for (const auto& command : commands)
        CheckCommand(*command, script);
    if (!script.voices.empty())
        _withVoices.insert(name);
}

// Finds three mistakes that the parser accepts, but reads wrongly:
// - A block without an ［@End：］ goes on with the lines that follow it.
// - Behind an ［@End：］ without a block, the rest of the scene is never read.
// - A command without its closing bracket loses its last character.
void StoryCheck::CheckEnds()
{
    const std::string text = ReplaceAll(ReadTextFile(_content / "files" / _place).value_or(""), "\r\n", "\n");
    for (const ADVScriptText::SceneBlock& scene : ADVScriptText::CutScenes(text)) {
        std::vector<int> openBlocks;
        for (const ADVTrimmedLine& line : scene.Lines) {
            const auto begins = [&line](const char* head) { return line.Text.starts_with(head); };
            if (std::ranges::any_of(std::array{"［@If：", "［@SetSelect：", "［@Parallel：", "［@Sequence："}, begins))
                openBlocks.push_back(line.Number);
            else if (line.IsEndLine() && openBlocks.empty())
                Report(fmt::format("{}:{}", _place, line.Number), "This ［@End：］ ends no block");
            else if (line.IsEndLine())
                openBlocks.pop_back();

            const std::vector<std::string> pieces =
                line.IsCommandLine() ? std::vector{line.Text} : ADVUtility::SplitOn(line.Text, "＠");
            for (const std::string& piece : pieces) {
                if (piece.starts_with("［") && !piece.ends_with("］"))
                    Report(fmt::format("{}:{}", _place, line.Number), "This command does not end with ］");
            }
        }
        for (const int number : openBlocks)
            Report(fmt::format("{}:{}", _place, number), "This block has no ［@End：］");
    }
}

// Checks that no message, title or choice comes while a cover hides the scene.
void StoryCheck::CheckCovers(const ADVCommandList& scene)
{
    const auto uncovers = [](const auto& behindText) { return NameOf(*behindText) == "フェードアウト"; };
    bool isCovered = false;
    for (const auto& command : scene) {
        const std::string kind = NameOf(*command);
        const auto* message = dynamic_cast<const ADVCommandMessage*>(command.get());
        if (message && std::ranges::any_of(message->SubCommands(), uncovers))
            isCovered = false;
        if (isCovered && (message || kind.ends_with("タイトル") || kind == "@SetSelect"))
            Report(command->Place.ToString(),
                   "This is not visible, because the screen is still covered. Put ［フェードアウト：…］ before it");
        if (kind.starts_with("フェード") || kind.starts_with('@'))
            isCovered = kind == "フェードイン";
    }
}

// Checks that a scene with a title chooses its music, or stops the music, before the first message after the title.
void StoryCheck::CheckOpeningMusic(const ADVCommandList& scene)
{
    bool hasTitle = false;
    for (const auto& command : scene) {
        const std::string kind = NameOf(*command);
        if (kind.starts_with("音BGM") || kind == "音停止")
            return;
        hasTitle |= kind == "タイトル";
        if (hasTitle && dynamic_cast<const ADVCommandMessage*>(command.get()))
            return Report(command->Place.ToString(), "The music of the last screen is still playing here. Put "
                                                     "［音BGM：…］ or ［音BGM停止：1］ before this message");
    }
}

void StoryCheck::CheckCommand(const ADVCommandBase& command, Script& script)
{
    _place = command.Place.ToString();
    if (const auto* message = dynamic_cast<const ADVCommandMessage*>(&command)) {
        ADVMessageManager::WarningChecker(message->GetConvertedMessage(), LogType::Error);
        for (const ADVScriptPlace& line : message->Losses())
            Report(line.ToString(), "After ＠ must follow a command in ［ ］ that content/SCRIPTS.md marks with ＠");
        for (const auto& behindText : message->SubCommands())
            CheckCommand(*behindText, script);
        return;
    }
    if (const auto* call = dynamic_cast<const ADVCommandCallScene*>(&command);
        call && !script.scenes.contains(call->SceneName()))
        Report(_place, "This script has no scene " + call->SceneName());
    CheckValues(command, NameOf(command), script);
}

void StoryCheck::CheckValues(const ADVCommandBase& command, const std::string& name, Script& script)
{
    ADVCommandParams params(name);
    const_cast<ADVCommandBase&>(command).DeclareParameters(params);
    const auto check = [&](const char* key, const char* expected,
                           const std::function<bool(const std::string&)>& isKnown) {
        const std::string* value = params.TextOf(key);
        if (value && !value->empty() && !isKnown(*value))
            Report(_place, fmt::format("\"{}\" is not {}", *value, expected));
    };
    const auto isObject = [&](const std::string& names) {
        const bool areSeveral = std::ranges::count(std::array{"消", "ジャンプ", "ゆれ", "シェイク"}, name) > 0;
        return std::ranges::all_of(areSeveral ? ADVUtility::SplitOn(names, ADVCommandBase::MultipleTargetString)
                                              : std::vector{names},
                                   [&script](const std::string& each) { return script.objects.contains(each); });
    };
    const auto isIn = [](const auto& table) {
        return [&table](const std::string& text) { return table.contains(text); };
    };
    const auto isMood = [this](const std::string& mood) { return _faces.contains(mood); };
    constexpr const char* First = ADVCommandParams::Positional;

    if (name.starts_with("Live2D")) {
        const bool takesAll = name.ends_with("フィルム") || name.ends_with("非表示") || name.ends_with("削除");
        if (!name.contains("作成"))
            check(First, "a character that this script creates",
                  [&](const std::string& who) { return who == Everybody ? takesAll : script.objects.contains(who); });
        check("キャラ名", "a model: live2d_chara_ and an id, or live2d_card_chara_ and a card's id", IsModel);
        check("位置", "a position such as 左, 中央 or 右", Words::IsPosition);
        check("拡大度", "ロング, ミディアム or アップ", Words::IsScale);
        check("速度", "遅, 中 or 速", Words::IsSpeed);
        check("イージング", "an ease such as OutQuad", Words::IsEase);
        check("アニメーション", "a list of motions from content/art/model/motions.py",
              [this](const std::string& text) { return IsMotionList(text); });
        check("表情", "a mood from content/art/figure/moods.py", isMood);
        check("フィルム", "in character_tint_table.txt", isIn(ADVTable::CharacterTint()));
        check("キュー名", "a new cue: this script already uses it for another line",
              [&](const std::string& cue) { return script.voices.insert(cue).second; });
    } else if (name == "背景" || name == "背景QZV") {
        check(First, "in background_table.txt, nor the picture of a card",
              [this](const std::string& backdrop) { return IsBackdrop(backdrop); });
        check("演出", "in background_transition_name_table.txt", isIn(ADVTable::BackgroundTransition()));
    } else if (name.starts_with("画面フィルム")) {
        check(First, "in effect_table.txt", isIn(ADVTable::Effect()));
        check("レイヤー", "キャラ前 or キャラ後", [](const std::string& text) {
            return std::ranges::any_of(EnumValues<ADVEffectLayer>(),
                                       [&](ADVEffectLayer layer) { return EnumText(layer) == text; });
        });
    } else if (name == "フェードイン" || name == "フェードアウト") {
        check(First, "黒 or 白", [](const std::string& color) { return color == "黒" || color == "白"; });
    } else if (name == "画像作成") {
        check("画像名", "a picture in item_table.txt", [](const std::string& picture) {
            return exists(Places::Packaged() / "pictures" / (ADVTable::Resolve(ADVTable::Item(), picture) + ".png"));
        });
    } else if (name == "画面効果") {
        check("効果名", "the layout of an effect", [](const std::string& effect) { return Layouts::Exists(effect); });
    } else if (name == "音BGM") {
        check(First, "in sound_bgm_table.txt, nor a piece of music in content/sound/",
              [this](const std::string& music) { return IsMusic(music); });
    } else if (name == "音SE") {
        check(First, "in sound_se_table.txt, nor a cue of AdvSE.song", [this](const std::string& sound) {
            return _soundEffects.contains(ADVTable::Resolve(ADVTable::SE(), sound));
        });
    } else if (name == "音Voice") {
        check(First, "a new cue: this script already uses it for another line",
              [&](const std::string& cue) { return script.voices.insert(cue).second; });
    } else if (std::ranges::count(std::array{"表示", "消", "移動", "シェイク", "ゆれ", "注目", "ジャンプ",
                                             "ウインドウ非表示", "再生ウインドウ", "ウインドウアイコン設定"},
                                  name)
               > 0) {
        check(First, "an object that this script creates", isObject);
        for (const std::string& object :
             ADVUtility::SplitOn(*params.TextOf(First), ADVCommandBase::MultipleTargetString)) {
            if (name == "消" && script.backdrops.contains(object))
                Report(_place, "Do not remove a background with 消, because no other one could follow it: " + object);
        }
        check("位置", "a position such as 左, 中央 or 右", [](const std::string& position) {
            return ADVTable::Position().contains(position) || ParseFloat(position);
        });
    }
}

// Checks that every episode has a script, and every script an episode.
void StoryCheck::CheckEpisodes(const std::set<std::string>& scripts)
{
    std::set<std::string> episodes;
    for (const EpisodeMaster* episode : EpisodeMaster::GetList()) {
        const std::string script = Shared::Objects::Episode{episode->Category, episode->Id}.ScenarioResourceName();
        const std::string place = ADVFolderPath::ScenarioDataFolderPath + "/" + script + ".txt";
        episodes.insert(script);
        if (!scripts.contains(script))
            Report(place, "This script is missing. It belongs to the episode " + episode->Title);
        else if (!_notLoaded.contains(script) && episode->HasVoice != _withVoices.contains(script))
            Report(place, "The episode's HasVoice must be true if this script has voices, and false if not");
    }
    for (const std::string& script : scripts) {
        if (!episodes.contains(script))
            Report(ADVFolderPath::ScenarioDataFolderPath + "/" + script + ".txt",
                   "No row of EpisodeMaster belongs to this script");
    }
}

// Whether this is a list of known motions, such as "nod_01,wave_01_E@E_joy". The name behind an "@" is a mood. A motion
// whose name ends in "_E" does not move the face.
bool StoryCheck::IsMotionList(const std::string& text) const
{
    return std::ranges::all_of(Split(text, ','), [this](const std::string& entry) {
        const std::vector<std::string> parts = Split(entry, '@');
        std::string_view motion = parts.front();
        if (motion.ends_with("_E"))
            motion.remove_suffix(2);
        const auto isKnown = [this](std::string_view name) {
            return name == "default" || _faces.contains(std::string(name));
        };
        return isKnown(motion) && (parts.size() < 2 || isKnown(parts[1]));
    });
}

bool StoryCheck::IsBackdrop(const std::string& name) const
{
    constexpr std::string_view CardMark = "card_chara_";
    if (!name.starts_with(CardMark))
        return ADVTable::Background().contains(name);
    const std::vector<std::string> parts = Split(name.substr(CardMark.size()), '_');
    return parts.size() == 2 && parts[0].size() == 9 && CardMaster::GetOrDefault(ParseInt(parts[0]).value_or(0))
           && (parts[1] == "0" || parts[1] == "1");
}

bool StoryCheck::IsMusic(const std::string& name) const
{
    const std::string score = ADVSoundManager::ResolveBGM(name).SheetName + ".song";
    return exists(_content / "sound/downloads" / score) || exists(_content / "sound/packaged" / score);
}

bool StoryCheck::IsModel(const std::string& name)
{
    constexpr std::string_view Card = "live2d_card_chara_", Everyday = "live2d_chara_";
    constexpr int CostumesOfOne = 10'000;
    if (name.starts_with(Card))
        return CardMaster::GetOrDefault(ParseInt(name.substr(Card.size())).value_or(0));
    const int costume = name.starts_with(Everyday) ? ParseInt(name.substr(Everyday.size())).value_or(0) : 0;
    return costume % CostumesOfOne == 1 && CharacterMaster::GetOrDefault(costume / CostumesOfOne);
}

void StoryCheck::Report(const std::string& place, const std::string& mistake)
{
    _mistakes.push_back(Folder + place + ": " + mistake);
}
