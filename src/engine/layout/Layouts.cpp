#include "engine/layout/Layouts.h"

#include "core/Installation.h"
#include "core/Log.h"
#include "engine/canvas/Canvas.h"
#include "engine/layout/Builder.h"
#include "engine/layout/LayoutLibrary.h"
#include "engine/layout/NodeAttributes.h"
#include "engine/layout/Planner.h"
#include "engine/scene/Scenes.h"
#include "engine/tasks/Waits.h"
#include "engine/tasks/Workers.h"

namespace Engine {

constinit Event<> Layouts::OnChanged;

namespace {

constexpr float SecondsBetweenLooks = 0.5f;

using FileTimes = std::map<std::filesystem::path, std::filesystem::file_time_type>;

struct Loaded {
    std::map<std::string, std::shared_ptr<const NodePlan>, std::less<>> plans;
    std::map<std::string, Ref<Node>, std::less<>> dataAssets;
    Ref<Node> dataAssetsRoot;
    int themeRevision = 0;
};

// Returns everything that has been loaded. Plans contain values of the theme, so all plans are dropped here if the
// theme has changed since the last call.
Loaded& TheLoaded()
{
    static Loaded loaded;
    if (std::exchange(loaded.themeRevision, ThemeSheet::Revision()) != ThemeSheet::Revision())
        loaded.plans.clear();
    return loaded;
}

void ForgetLoaded()
{
    TheLoaded().plans.clear();
    TheLoaded().dataAssets.clear();
}

FileTimes ReadFileTimes(std::vector<std::filesystem::path> folders)
{
    folders.push_back(ContentFolder() / "theme");
    folders.push_back(ContentFolder() / "clips");
    FileTimes times;
    for (const auto& folder : folders) {
        for (const auto& file : XmlFilesIn(folder)) {
            std::error_code justReplaced;
            times[file] = std::filesystem::last_write_time(file, justReplaced);
        }
    }
    return times;
}

Task<> WatchFilesAsync()
{
    for (FileTimes known = ReadFileTimes(LayoutLibrary::Current().Folders());;) {
        co_await Delay(SecondsBetweenLooks, TimeBase::Real);
        const auto times =
            co_await Outcome(OnWorker(std::bind_front(ReadFileTimes, LayoutLibrary::Current().Folders())));
        if (times && *times != known) {
            known = *times;
            RunGuarded(Layouts::Reload);
        }
    }
}

} // namespace

std::shared_ptr<const NodePlan> Detail::LoadPlan(std::string_view name)
{
    auto& plans = TheLoaded().plans;
    if (const auto known = plans.find(name); known != plans.end())
        return known->second;
    const auto root = LayoutLibrary::Current().Find(name);
    if (!root) {
        LOG_ERROR("There is no layout {}", name);
        return nullptr;
    }
    auto plan = std::make_shared<const NodePlan>(Planner::Plan(*root));
    plans.emplace(name, plan);
    return plan;
}

std::shared_ptr<const NodePlan> Detail::ParsePlan(std::string_view xml)
{
    return std::make_shared<const NodePlan>(Planner::Plan(XmlElement::Parse(xml, "layout")));
}

Task<> Detail::ReadLayoutAsync(std::string name)
{
    const std::optional<std::filesystem::path> file = LayoutLibrary::Current().UnreadFile(name);
    if (!file)
        co_return;
    XmlElement root = co_await OnWorker([path = *file] { return XmlElement::Read(path); });
    LayoutLibrary::Current().Keep(name, std::move(root));
}

Ref<Node> Detail::LoadDataNode(std::string_view name, bool (*fits)(const Node&), const char* wantedSignature)
{
    Loaded& loaded = TheLoaded();
    if (const auto known = loaded.dataAssets.find(name); known != loaded.dataAssets.end() && known->second)
        return known->second;
    const auto plan = LoadPlan(name);
    if (!plan)
        return nullptr;
    if (!loaded.dataAssetsRoot)
        loaded.dataAssetsRoot = Node::NewInactive("DataAssets");
    const Ref<Node> node = InstantiatePlan(plan, loaded.dataAssetsRoot, fits, wantedSignature);
    return loaded.dataAssets[std::string(name)] = node;
}

Ref<Node> Detail::InstantiatePlan(const std::shared_ptr<const NodePlan>& plan, Ref<Node> parent,
                                  bool (*fits)(const Node&), const char* wantedSignature)
{
    if (!plan)
        throw std::invalid_argument(
            fmt::format("Cannot create a {}, because its template is null", TypeNameIn(wantedSignature)));
    const bool startsActive = StartsActive(*plan);
    const Ref<Node> root = BuildInactive(plan, parent);
    if (fits && !fits(*root)) {
        root->Destroy();
        throw LayoutError(plan->source, "<" + plan->tag + ">", fmt::format("is not a {}", TypeNameIn(wantedSignature)));
    }
    root->SetActive(startsActive);
    return root;
}

void Detail::RefuseMissingLayout(std::string_view name)
{
    throw FieldError(fmt::format("there is no layout {}", name));
}

void Layouts::UnloadUnused()
{
    std::erase_if(TheLoaded().plans, [](const auto& entry) { return entry.second.use_count() == 1; });
}

bool Layouts::Exists(std::string_view name)
{
    return LayoutLibrary::Current().Has(name);
}

std::vector<std::string> Layouts::Names()
{
    return LayoutLibrary::Current().Names();
}

void Layouts::Define(std::string name, std::string_view xml)
{
    XmlElement root = XmlElement::Parse(xml, name);
    LayoutLibrary::Current().Define(std::move(name), std::move(root));
    ForgetLoaded();
}

void Layouts::AddFolder(std::filesystem::path folder)
{
    LayoutLibrary::Current().AddFolder(std::move(folder));
    ForgetLoaded();
}

void Layouts::WatchFiles()
{
    WatchFilesAsync().Forget();
}

void Layouts::Reload()
{
    LayoutLibrary::Current().ForgetFiles();
    ThemeSheet::Forget();
    ForgetLoaded();
    OnChanged.Invoke();
}

Task<Ref<LoadedScene>> LoadScene(std::string name)
{
    // Waits for the next frame even when the file is cached. Otherwise the task would sometimes be done when
    // LoadScene() returns, and sometimes only later.
    const Task<> reading = Detail::ReadLayoutAsync(name);
    co_await NextFrame();
    co_await reading;

    const auto plan = Detail::LoadPlan(name);
    if (!plan)
        co_return nullptr;
    const bool startsActive = StartsActive(*plan);
    const Ref<Node> root = BuildInactive(plan, {});
    if (!root->Get<Canvas>() && !root->GetRect()->StartsWorld())
        root->Add<Canvas>()->SetSortingOrder(Canvas::ScreenOrder);
    const Ref<LoadedScene> scene = LoadedScene::New(std::move(name));
    scene->Adopt(root);
    root->SetActive(startsActive);
    co_return scene;
}

} // namespace Engine
