#include "engine/motion/timelines/TimelineTrack.h"

#include "core/Log.h"
#include "engine/motion/clips/MotionFiles.h"

#include <algorithm>
#include <map>

namespace Engine {

namespace {

auto& TrackKinds()
{
    static std::map<std::string, std::unique_ptr<TimelineTrack> (*)(), std::less<>> kinds;
    return kinds;
}

void ReadSettings(const XmlElement& element, FieldHolder& holder)
{
    for (const XmlAttribute& attribute : element.attributes) {
        Field* field = holder.FindField(attribute.name);
        if (!field)
            attribute.Fail(element.tag + " has no such attribute");
        ReadAttribute(attribute, [field](std::string_view text) { field->SetFromText(text); });
    }
}

} // namespace

void Detail::RegisterTrackKind(std::string_view tag, std::unique_ptr<TimelineTrack> (*create)())
{
    TrackKinds().emplace(tag, create);
}

float TimelineClip::ProgressAt(float time) const
{
    if (Duration() > 0)
        return (time - Start()) / Duration();
    return time < Start() ? -1 : 1;
}

std::unique_ptr<TimelineTrack> TimelineTrack::Read(const XmlElement& element)
{
    const auto kind = TrackKinds().find(element.tag);
    if (kind == TrackKinds().end())
        element.Fail("there is no kind of track with this name");
    auto track = kind->second();
    track->_source = element.source;
    ReadSettings(element, *track);
    for (const XmlElement& child : element.children) {
        TimelineClip& clip = *track->_clips.emplace_back(track->NewClip());
        clip.source = child.source;
        ReadSettings(child, clip);
    }
    std::ranges::stable_sort(track->_clips, {}, &TimelineClip::Start);
    return track;
}

float TimelineTrack::End() const
{
    float end = 0;
    for (const auto& clip : _clips)
        end = std::max(end, clip->End());
    return end;
}

void TimelineTrack::Show(Node& root, const TimelineMoment& moment)
{
    if (_isMuted)
        return;
    if (!std::exchange(_hasLookedForNode, true)) {
        _bound = FindMotionTarget(root, *_target);
        if (!_bound)
            LOG_ERROR("{}: there is no node '{}' below '{}'", _source.ToString(), *_target, root.Path());
    }
    if (_bound)
        RunGuarded([&] { Mix(*_bound, moment); });
}

const TimelineClip* TimelineTrack::LatestClip(float time) const
{
    if (_clips.empty())
        return nullptr;
    const auto next = std::ranges::upper_bound(_clips, time, {}, &TimelineClip::Start);
    return (next == _clips.begin() ? *next : *(next - 1)).get();
}

} // namespace Engine
