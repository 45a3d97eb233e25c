#pragma once

#include "engine/assets/Asset.h"
#include "engine/testing/WidgetTest.h"
#include "framework/adv/ADVInstanceManager.h"
#include "framework/adv/ADVPlayParams.h"

#include <gmock/gmock.h>

namespace Orvel::ADV {

// Plays scripts, given as text, on the real stage.
class ScenarioTest : public WidgetTest {
protected:
    ScenarioTest();
    // Closes a story that is still open.
    void TearDown() override;

    // These functions provide the files that stories load. A picture is plain grey and has the given size.
    void AddFile(const std::string& path, std::string text) { (*_files)[path] = std::move(text); }
    void AddScript(const std::string& name, std::string text);
    void AddTable(const std::string& name, std::string text);
    void AddPicture(const std::string& path, int width, int height);

    // Starts the script "story", and returns the task of the play. When this function returns, the stage exists, or the
    // play has already ended.
    Task<> Play(ADVInstanceManager::PlayOptions options = {});
    // Like Play(), for a script with these lines. A message window is created before the lines run.
    Task<> PlayLines(const std::string& lines);

    static Ref<ADVStarter> Stage() { return ADVInstanceManager::Instance().Current(); }
    template <class T> static auto Get() { return Stage()->FunctionProvider()->Get<T>(); }
    static void TapPage() { Tap(Named("page")); }

    // Collects the texts of the "Debug" commands that have run, if they begin with "*". The "*" is left out, and the
    // texts are joined without a separator.
    std::string _marks;
    std::vector<ADVEnding> _endings;

private:
    std::shared_ptr<std::map<std::string, Asset>> _files = std::make_shared<std::map<std::string, Asset>>();
};

} // namespace Orvel::ADV
