#include "engine/skeleton/SkeletonJson.h"

#include "core/JsonValue.h"
#include "engine/scene/SettingText.h"
#include "engine/skeleton/Atlas.h"

namespace Engine {
namespace {

const std::map<std::string, float BonePose::*> BoneProperties{
    {"x", &BonePose::x},           {"y", &BonePose::y},           {"turn", &BonePose::turn},
    {"scaleX", &BonePose::scaleX}, {"scaleY", &BonePose::scaleY},
};

bool IsLength(float BonePose::* property)
{
    return property == &BonePose::x || property == &BonePose::y;
}

float FloatOf(const JsonValue& value)
{
    return static_cast<float>(value.AsReal());
}

const JsonValue& ElementOf(const JsonValue& list, std::size_t index)
{
    if (index >= list.Elements().size())
        throw std::runtime_error(fmt::format("A list in the figure's file must have at least {} values", index + 1));
    return list.Elements()[index];
}

std::string TextOf(const JsonValue& object, std::string_view name, std::string missing = {})
{
    const JsonValue* value = object.Find(name);
    return value ? value->AsText() : missing;
}

std::span<const JsonValue> ElementsOf(const JsonValue& object, std::string_view name)
{
    const JsonValue* value = object.Find(name);
    return value ? value->Elements() : std::span<const JsonValue>();
}

std::span<const JsonValue::Member> MembersOf(const JsonValue& object, std::string_view name)
{
    const JsonValue* value = object.Find(name);
    return value ? value->Members() : std::span<const JsonValue::Member>();
}

BonePose ReadPose(const JsonValue& object, float scale)
{
    BonePose pose;
    for (const auto& [name, property] : BoneProperties)
        if (const JsonValue* value = object.Find(name))
            pose.*property = FloatOf(*value) * (IsLength(property) ? scale : 1);
    return pose;
}

// Shows the whole region as two triangles. The points are in pixels from the middle of the picture as it was before its
// empty rim was cut off.
void AddWholeRegion(SlotAttachment& attachment, const AtlasRegion& region)
{
    for (const Vector2 corner : {Vector2{0, 0}, {0, 1}, {1, 1}, {1, 0}})
        attachment.points.push_back(
            {region.offset + region.drawnSize * corner - region.fullSize / 2, region.UvAt(corner)});
    attachment.triangles = {0, 1, 2, 0, 2, 3};
}

void AddMesh(SlotAttachment& attachment, const AtlasRegion& region, const JsonValue& mesh)
{
    for (const JsonValue& point : ElementsOf(mesh, "points")) {
        const auto at = [&](std::size_t index) { return FloatOf(ElementOf(point, index)); };
        const Vector2 inFullPicture = Vector2{at(2), at(3)} * region.fullSize;
        attachment.points.push_back({{at(0), at(1)}, region.UvAt((inFullPicture - region.offset) / region.drawnSize)});
    }
    for (const JsonValue& corner : ElementsOf(mesh, "triangles")) {
        if (corner.AsInteger() < 0 || corner.AsInteger() >= std::ssize(attachment.points))
            throw std::runtime_error(
                fmt::format("A triangle of '{}' uses a point that does not exist", attachment.name));
        attachment.triangles.push_back(static_cast<std::uint32_t>(corner.AsInteger()));
    }
    if (attachment.triangles.size() % 3 != 0)
        throw std::runtime_error(
            fmt::format("The triangles of '{}' are incomplete: the number of their corners must be a multiple of 3",
                        attachment.name));
}

std::shared_ptr<SlotAttachment> ReadAttachment(const JsonValue::Member& entry, const Atlas& atlas, float scale)
{
    auto attachment = std::make_shared<SlotAttachment>(SlotAttachment{TextOf(entry.Value, "picture", entry.Name)});
    const AtlasRegion* region = atlas.Find(attachment->name);
    if (!region)
        throw std::runtime_error(fmt::format("The atlas has no picture '{}'", attachment->name));
    attachment->texture = region->page->texture;

    if (const JsonValue* mesh = entry.Value.Find("mesh"))
        AddMesh(*attachment, *region, *mesh);
    else
        AddWholeRegion(*attachment, *region);

    const Matrix place = ReadPose(entry.Value, scale).ToMatrix();
    for (SlotAttachment::Point& point : attachment->points)
        point.position = place.TransformPoint(point.position * scale).XY();
    return attachment;
}

std::shared_ptr<Skin> ReadSkin(const JsonValue& object, const SkeletonData& figure, const Atlas& atlas)
{
    auto skin = std::make_shared<Skin>(Skin{TextOf(object, "name")});
    for (const auto& [slot, attachments] : MembersOf(object, "attachments"))
        for (const JsonValue::Member& entry : attachments.Members())
            skin->Set(figure.SlotIndex(slot), entry.Name, ReadAttachment(entry, atlas, figure.scale));
    return skin;
}

SkeletonMotion::BoneTrack ReadBoneTrack(int bone, const JsonValue::Member& track, float scale)
{
    const auto property = BoneProperties.find(track.Name);
    if (property == BoneProperties.end() || track.Value.Elements().empty())
        throw std::runtime_error(fmt::format("'{}' is not a property of a bone, or has no keys", track.Name));

    SkeletonMotion::BoneTrack read{bone, property->second};
    for (const JsonValue& key : track.Value.Elements()) {
        read.keys.push_back(
            {FloatOf(ElementOf(key, 0)), FloatOf(ElementOf(key, 1)) * (IsLength(read.property) ? scale : 1)});
        if (key.Elements().size() > 2)
            ParseSetting(ElementOf(key, 2).AsText(), read.keys.back().ease);
    }
    std::ranges::stable_sort(read.keys, {}, &SkeletonMotion::Key::time);
    return read;
}

} // namespace

SkeletonData ReadSkeleton(std::string_view json, const Atlas& atlas, float scale)
{
    const JsonValue file = JsonValue::Parse(json);
    SkeletonData figure{.scale = scale};
    for (const JsonValue& bone : ElementsOf(file, "bones")) {
        const int parent = bone.Find("parent") ? figure.BoneIndex(TextOf(bone, "parent")) : -1;
        figure.bones.push_back({TextOf(bone, "name"), parent, ReadPose(bone, scale)});
    }
    for (const JsonValue& slot : ElementsOf(file, "slots"))
        figure.slots.push_back(
            {TextOf(slot, "name"), figure.BoneIndex(TextOf(slot, "bone")), TextOf(slot, "attachment")});
    for (const JsonValue& skin : ElementsOf(file, "skins"))
        figure.skins.push_back(ReadSkin(skin, figure, atlas));
    for (const auto& [name, body] : MembersOf(file, "motions"))
        figure.motions.push_back(ReadSkeletonMotion(name, body, figure));
    for (const JsonValue::Member& event : MembersOf(file, "events"))
        figure.eventNames.push_back(event.Name);
    return figure;
}

std::shared_ptr<const SkeletonMotion> ReadSkeletonMotion(std::string name, const JsonValue& body,
                                                         const SkeletonData& figure)
{
    auto motion = std::make_shared<SkeletonMotion>(SkeletonMotion{std::move(name)});
    for (const auto& [bone, tracks] : MembersOf(body, "bones")) {
        for (const JsonValue::Member& track : tracks.Members()) {
            motion->boneTracks.push_back(ReadBoneTrack(figure.BoneIndex(bone), track, figure.scale));
            motion->seconds = std::max(motion->seconds, motion->boneTracks.back().keys.back().time);
        }
    }
    for (const auto& [slot, keys] : MembersOf(body, "slots")) {
        auto& track = motion->slotTracks.emplace_back(SkeletonMotion::SlotTrack{figure.SlotIndex(slot)});
        for (const JsonValue& key : keys.Elements()) {
            track.attachmentsFrom.emplace_back(FloatOf(ElementOf(key, 0)), ElementOf(key, 1).AsText());
            motion->seconds = std::max(motion->seconds, track.attachmentsFrom.back().first);
        }
    }
    return motion;
}

} // namespace Engine
