#pragma once

#include "engine/layout/Clone.h"
#include "engine/layout/DataAsset.h"
#include "engine/layout/Template.h"
#include "engine/streams/Event.h"

#include <filesystem>
#include <string>
#include <vector>

// The layouts by name; content/layouts/README.md tells how they are written. What is missing gives null and one line
// in the log; what is broken throws LayoutError.
namespace Engine {

class LoadedScene;

namespace Detail {

std::shared_ptr<const NodePlan> LoadPlan(std::string_view name);
std::shared_ptr<const NodePlan> ParsePlan(std::string_view xml);
// Reads the file on a worker, unless that has been done.
Task<> ReadLayoutAsync(std::string name);
Ref<Node> LoadDataNode(std::string_view name, bool (*fits)(const Node&), const char* wantedSignature);
[[noreturn]] void RefuseMissingLayout(std::string_view name);

} // namespace Detail

namespace Layouts {

// After files have changed. What stands on the screen stays as it is; what is made from now on is new.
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

// Reading one twice gives the same object.
template <std::derived_from<DataAsset> T> Ref<T> LoadData(std::string_view name)
{
    const auto fits = [](const Node& root) { return static_cast<bool>(root.Get<T>()); };
    const Ref<Node> node = Detail::LoadDataNode(name, fits, Detail::SignatureNaming<T>());
    return node ? node->Get<T>() : nullptr;
}

// Forgets what nothing is made from any more. The files stay read.
void UnloadUnused();

// Asks without a line in the log.
bool Exists(std::string_view name);
// Those of all files.
std::vector<std::string> Names();

// For tests: a layout without a name, one with a name that lies in no file, and a further folder of files.
template <class T = Node> Template<T> Parse(std::string_view xml)
{
    return Template<T>(Detail::ParsePlan(xml));
}
void Define(std::string name, std::string_view xml);
void AddFolder(std::filesystem::path folder);

// From now on looks twice a second whether a layout, a clip or the theme has been saved.
void WatchFiles();
// Forgets what was read from files, then tells OnChanged.
void Reload();

} // namespace Layouts

// Adds the layout of that name as a scene, in the next frame at the earliest; null when there is none.
// A root without a canvas gets one.
Task<Ref<LoadedScene>> LoadScene(std::string name);

// Settings may name a layout or a data asset: `_cell="CardCell"`.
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
