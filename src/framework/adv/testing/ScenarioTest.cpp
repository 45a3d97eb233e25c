#include "framework/adv/testing/ScenarioTest.h"

#include "engine/graphics/Texture.h"
#include "framework/adv/ADVAssetLoader.h"

namespace Orvel::ADV {

namespace {

struct MemoryLoader : IAssetLoader {
    Task<Asset> LoadAssetAsync(std::string path, AssetKind) override
    {
        return DoneTask(files.contains(path) ? files.at(path) : Asset());
    }

    std::map<std::string, Asset> files;
};

} // namespace

ScenarioTest::ScenarioTest()
{
    const auto loader = std::make_shared<MemoryLoader>();
    _files = {loader, &loader->files};
    ADVAssetLoader::SetLoader(loader);
    ADVDebugLog::ShowLog = [this](const std::string& text, LogType) {
        if (text.starts_with('*'))
            _marks += text.substr(1);
    };
}

void ScenarioTest::TearDown()
{
    if (Stage())
        Await(Stage()->DestroyAsync());
    ADVDebugLog::ShowLog = nullptr;
    WidgetTest::TearDown();
}

void ScenarioTest::AddScript(const std::string& name, std::string text)
{
    AddFile(ADVFolderPath::ScenarioDataFolderPath + "/" + name + ".txt", std::move(text));
}

void ScenarioTest::AddTable(const std::string& name, std::string text)
{
    AddFile(ADVFolderPath::TableFolderPath + "/" + name + ".txt", std::move(text));
}

void ScenarioTest::AddPicture(const std::string& path, int width, int height)
{
    (*_files)[path] = Picture::From(std::make_shared<Texture>(Bitmap(width, height, Color::Gray)));
}

Task<> ScenarioTest::Play(ADVInstanceManager::PlayOptions options)
{
    if (!options.OnFinish) {
        options.OnFinish = [this](ADVEnding ending) {
            _endings.push_back(ending);
            return Task<>();
        };
    }
    const Task<> play = ADVInstanceManager::Instance().PlayAdvAsync("story", std::move(options));
    StepUntil([&play] { return !play.IsRunning() || Stage(); });
    return play;
}

Task<> ScenarioTest::PlayLines(const std::string& lines)
{
    AddScript("story", "{ Main\n" + lines + "\n}\n{ Initialize\n［ウインドウ作成：w］\n［再生ウインドウ：w］\n}");
    return Play();
}

} // namespace Orvel::ADV
