#include "engine/motion/clips/MotionFiles.h"

#include "core/Installation.h"
#include "engine/layout/LayoutLibrary.h"
#include "engine/layout/Layouts.h"
#include "engine/layout/ThemeSheet.h"

#include <algorithm>
#include <map>

namespace Engine {

namespace {

using Clips = std::vector<std::shared_ptr<const Clip>>;

class MotionCache : public Owner {
public:
    static MotionCache& Get()
    {
        static auto* cache = new MotionCache;
        return *cache;
    }

    const Clips& ClipsIn(std::string_view fileName)
    {
        if (const auto known = _clips.find(fileName); known != _clips.end())
            return known->second;
        Clips clips;
        if (const auto root = files.Find(fileName)) {
            for (const XmlElement& element : root->children) {
                if (element.tag == "Clip")
                    clips.push_back(std::make_shared<const Clip>(Clip::Read(element)));
                else if (element.tag != "Timeline")
                    element.Fail("is not allowed here; this file contains Clip and Timeline elements");
            }
        }
        return _clips[std::string(fileName)] = std::move(clips);
    }

    void Forget()
    {
        files.ForgetFiles();
        _clips.clear();
    }

    LayoutLibrary files;

private:
    MotionCache()
    {
        files.AddFolder(ContentFolder() / "clips");
        Layouts::OnChanged.Add(this, [this] { Forget(); });
    }

    std::map<std::string, Clips, std::less<>> _clips;
};

struct DottedName {
    explicit DottedName(std::string_view name) : file(name.substr(0, name.find('.')))
    {
        if (file.size() < name.size())
            entry = name.substr(file.size() + 1);
    }

    std::string_view file;
    std::string_view entry;
};

} // namespace

Clips MotionFiles::FindClips(std::string_view name)
{
    const DottedName wanted(name);
    Clips clips = MotionCache::Get().ClipsIn(wanted.file);
    if (!wanted.entry.empty())
        std::erase_if(clips, [&wanted](const auto& clip) { return clip->name != wanted.entry; });
    return clips;
}

std::shared_ptr<const XmlElement> MotionFiles::FindTimeline(std::string_view name)
{
    const DottedName wanted(name);
    const auto root = MotionCache::Get().files.Find(wanted.file);
    if (!root)
        return nullptr;
    for (const XmlElement& element : root->children) {
        if (element.tag == "Timeline" && (wanted.entry.empty() || element.Require("name").value == wanted.entry))
            return {root, &element};
    }
    return nullptr;
}

std::vector<std::string> MotionFiles::Names()
{
    return MotionCache::Get().files.Names();
}

std::vector<std::string> MotionFiles::TimelinesIn(std::string_view fileName)
{
    std::vector<std::string> names;
    if (const auto root = MotionCache::Get().files.Find(fileName)) {
        for (const XmlElement& element : root->children) {
            if (element.tag == "Timeline")
                names.push_back(std::string(fileName) + "." + element.Require("name").value);
        }
    }
    return names;
}

void MotionFiles::Define(std::string name, std::string_view xml)
{
    MotionCache::Get().files.Define(name, XmlElement::Parse(xml, name));
    MotionCache::Get().Forget();
}

void ParseSetting(std::string_view text, std::shared_ptr<const Clip>& clip)
{
    Clips clips;
    ParseSetting(text, clips);
    if (clips.size() != 1)
        throw FieldError("'" + std::string(text) + "' is not exactly one clip; write FILE.CLIP");
    clip = clips.front();
}

void ParseSetting(std::string_view text, Clips& clips)
{
    clips.clear();
    for (const std::string_view name : SplitSettingList(text, true)) {
        const Clips found = MotionFiles::FindClips(name);
        if (found.empty())
            throw FieldError("there are no clips named '" + std::string(name) + "'");
        clips.insert(clips.end(), found.begin(), found.end());
    }
}

void ReadAttribute(const XmlAttribute& attribute, const std::function<void(std::string_view)>& read)
{
    try {
        read(ThemeSheet::Current().Substitute(attribute));
    } catch (const FieldError& error) {
        attribute.Fail(error.what());
    }
}

void RefuseOtherAttributes(const XmlElement& element, std::initializer_list<std::string_view> known)
{
    for (const XmlAttribute& attribute : element.attributes) {
        if (std::ranges::find(known, attribute.name) == known.end())
            attribute.Fail(element.tag + " has no such attribute");
    }
}

} // namespace Engine
