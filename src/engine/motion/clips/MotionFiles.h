#pragma once

#include "engine/layout/XmlElement.h"
#include "engine/motion/clips/Clip.h"
#include "engine/scene/SettingText.h"

#include <functional>
#include <initializer_list>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

// The files of content/clips, which hold clips and timelines. They are named like layouts, and read again when those
// are.
namespace MotionFiles {

// "Home" is all clips of that file, "Common.PopIn" one of them. Empty when there is none; throws LayoutError for a
// file that is broken.
std::vector<std::shared_ptr<const Clip>> FindClips(std::string_view name);

// "Gacha.Reveal"; the file's name alone is its first timeline. Null when there is none.
std::shared_ptr<const XmlElement> FindTimeline(std::string_view name);

// The names of all files, and those of the timelines in one.
std::vector<std::string> Names();
std::vector<std::string> TimelinesIn(std::string_view fileName);

// For tests: a file that lies in no folder.
void Define(std::string name, std::string_view xml);

} // namespace MotionFiles

// In layouts and timelines, names as FindClips takes them; a list separates them by commas.
void ParseSetting(std::string_view text, std::shared_ptr<const Clip>& clip);
void ParseSetting(std::string_view text, std::vector<std::shared_ptr<const Clip>>& clips);

// For those who read such files. The text has the theme's values put in; a FieldError becomes a LayoutError.
void ReadAttribute(const XmlAttribute& attribute, const std::function<void(std::string_view)>& read);
void RefuseOtherAttributes(const XmlElement& element, std::initializer_list<std::string_view> known);

template <class T> void ReadIfGiven(const XmlElement& element, std::string_view name, T& value)
{
    if (const XmlAttribute* attribute = element.Find(name))
        ReadAttribute(*attribute, [&value](std::string_view text) { ParseSetting(text, value); });
}

} // namespace Engine
