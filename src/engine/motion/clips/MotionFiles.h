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

// The files in content/clips, which contain clips and timelines. They are found by their names, as layouts are, and are
// read again whenever the layouts are.
namespace MotionFiles {

// "Home" gives all clips of the file Home, "Common.PopIn" only the clip PopIn of the file Common. Empty when there is
// none. Throws LayoutError when the file is broken.
std::vector<std::shared_ptr<const Clip>> FindClips(std::string_view name);

// "Gacha.Reveal" gives the timeline Reveal of the file Gacha, "Gacha" its first timeline. Null when there is none.
std::shared_ptr<const XmlElement> FindTimeline(std::string_view name);

// Names() returns the names of all files, such as "Gacha". TimelinesIn() returns the names of all timelines in one
// file, such as "Gacha.Reveal".
std::vector<std::string> Names();
std::vector<std::string> TimelinesIn(std::string_view fileName);

// For tests: adds a file that exists only in memory.
void Define(std::string name, std::string_view xml);

} // namespace MotionFiles

// `text` is the value of an attribute: one or more names, separated by commas or blanks. Each name stands for one or
// more clips, see FindClips(). The list `clips` receives the clips of all names. For a single `clip`, the text must
// stand for exactly one clip, otherwise this throws FieldError.
void ParseSetting(std::string_view text, std::shared_ptr<const Clip>& clip);
void ParseSetting(std::string_view text, std::vector<std::shared_ptr<const Clip>>& clips);

// ReadAttribute() calls `read` with the attribute's text, in which the theme's $values have been replaced. A FieldError
// from `read` becomes a LayoutError, which names the file and the line.
void ReadAttribute(const XmlAttribute& attribute, const std::function<void(std::string_view)>& read);
void RefuseOtherAttributes(const XmlElement& element, std::initializer_list<std::string_view> known);

template <class T> void ReadIfGiven(const XmlElement& element, std::string_view name, T& value)
{
    if (const XmlAttribute* attribute = element.Find(name))
        ReadAttribute(*attribute, [&value](std::string_view text) { ParseSetting(text, value); });
}

} // namespace Engine
