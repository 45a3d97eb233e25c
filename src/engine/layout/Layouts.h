#pragma once

#include "engine/layout/Clone.h"
#include "engine/layout/DataAsset.h"
#include "engine/layout/Template.h"
#include "engine/streams/Event.h"

#include <filesystem>
#include <string>
#include <vector>

// Loads layouts by name; content/layouts/README.md explains how they are written. When a layout is missing, the result
// is null, and an error is logged. A layout that has a mistake throws LayoutError.
namespace Engine {

class LoadedScene;

namespace Detail {

std::shared_ptr<const NodePlan> LoadPlan(std::string_view name);
std::shared_ptr<const NodePlan> ParsePlan(std::string_view xml);
// Reads the file on a worker thread, unless it is cached already.
Task<> ReadLayoutAsync(std::string name);
Ref<Node> LoadDataNode(std::string_view name, bool (*fits)(const Node&), const char* wantedSignature);
[[noreturn]] void RefuseMissingLayout(std::string_view name);

} // namespace Detail

namespace Layouts {

// Raised by Reload(), for example after a watched file has been saved. Existing nodes and templates stay as they are;
// layouts that are loaded from now on follow the new files.
extern Event<> OnChanged;

template <class T = Node> Template<T> Load(std::string_view name)
{
    return Template<T>(Detail::LoadPlan(name));
}

template <class T = Node> Task<Template<T>> LoadAsync(std::string name)
{
    co_await Detail::ReadLayoutAsync(name);
    co_return Load<T>(name);
}

// Returns the same object each time, until the next Reload().
template <std::derived_from<DataAsset> T> Ref<T> LoadData(std::string_view name)
{
    const auto fits = [](const Node& root) { return static_cast<bool>(root.Get<T>()); };
    const Ref<Node> node = Detail::LoadDataNode(name, fits, Detail::SignatureNaming<T>());
    return node ? node->Get<T>() : nullptr;
}

// Frees the plans that no node and no Template needs any more. The parsed files stay cached.
void UnloadUnused();

// Unlike Load(), this logs no error when the layout is missing.
bool Exists(std::string_view name);
std::vector<std::string> Names();

// For tests: Parse() makes a layout without a name, Define() one that has a name but no file. AddFolder() adds a folder
// with more layout files.
template <class T = Node> Template<T> Parse(std::string_view xml)
{
    return Template<T>(Detail::ParsePlan(xml));
}
void Define(std::string name, std::string_view xml);
void AddFolder(std::filesystem::path folder);

// From now on, checks twice a second whether a layout, a motion clip or a theme file has been saved, and then calls
// Reload().
void WatchFiles();
// Forgets the layouts and the theme that were read from files, so that the files are read again when they are next
// needed. Then raises OnChanged, at which MotionFiles forgets its clips too.
void Reload();

} // namespace Layouts

// Adds the layout as a new scene, in the next frame at the earliest. The task returns null when there is no such
// layout. The root gets a Canvas, unless it has one or is a <World>.
Task<Ref<LoadedScene>> LoadScene(std::string name);

// Layouts can name another layout or a data asset as the value of a setting, as in `_cell="CardCell"`.
template <class T> void ParseSetting(std::string_view name, Template<T>& layout)
{
    if (!Layouts::Exists(name))
        Detail::RefuseMissingLayout(name);
    layout = Layouts::Load<T>(name);
}

template <std::derived_from<DataAsset> T> void ParseSetting(std::string_view name, Ref<T>& asset)
{
    if (!Layouts::Exists(name))
        Detail::RefuseMissingLayout(name);
    asset = Layouts::LoadData<T>(name);
}

} // namespace Engine
