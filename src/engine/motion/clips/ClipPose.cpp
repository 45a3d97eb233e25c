#include "engine/motion/clips/ClipPose.h"

#include "core/Log.h"
#include "core/Numbers.h"
#include "engine/scene/Node.h"

#include <algorithm>

namespace Engine {

void ClipPose::Add(Node& root, const std::shared_ptr<const Clip>& clip, float timeInside, float weight)
{
    if (!(weight > 0))
        return;
    const auto [bound, isNew] = _boundClips.try_emplace(clip);
    Channels& channels = bound->second;
    if (isNew) {
        for (const ClipCurve& curve : clip->curves)
            channels.push_back(Bind(root, curve));
    }

    for (std::size_t index = 0; index < channels.size(); ++index) {
        Channel* channel = channels[index];
        const ClipCurve& curve = clip->curves[index];
        if (!channel)
            continue;
        if (channel->property.setText) {
            channel->text = &curve.KeyAt(timeInside).text;
            continue;
        }
        const ClipNumbers numbers =
            channel->property.isSwitch ? curve.KeyAt(timeInside).numbers : curve.NumbersAt(timeInside);
        for (std::size_t part = 0; part < numbers.size(); ++part)
            channel->weightedSum[part] += numbers[part] * weight;
        channel->weight += weight;
    }
}

void ClipPose::NextLayer()
{
    for (Channel& channel : _channels) {
        const float weight = std::exchange(channel.weight, 0.0f);
        if (weight == 0)
            continue;
        ClipNumbers mixed = std::exchange(channel.weightedSum, {});
        for (std::size_t part = 0; part < mixed.size(); ++part) {
            mixed[part] /= weight;
            if (channel.numbers && weight < 1)
                mixed[part] = Lerp((*channel.numbers)[part], mixed[part], weight);
        }
        channel.numbers = mixed;
    }
}

void ClipPose::Apply()
{
    NextLayer();
    // The loop uses an index, because _channels may grow meanwhile: switching a node on or off calls hooks of its
    // components, which may play further clips.
    for (std::size_t index = 0; index < _channels.size(); ++index) {
        Channel& channel = _channels[index];
        const auto numbers = std::exchange(channel.numbers, std::nullopt);
        const std::string* text = std::exchange(channel.text, nullptr);
        if (numbers && channel.node)
            RunGuarded([&] { channel.property.setNumbers(*numbers); });
        if (text && channel.node)
            RunGuarded([&] { channel.property.setText(*text); });
    }
}

ClipPose::Channel* ClipPose::Bind(Node& root, const ClipCurve& curve)
{
    const auto refuse = [&](std::string_view problem) {
        LOG_ERROR("{}: {} of the target '{}' below the node '{}': {}", curve.source.ToString(), curve.property,
                  curve.target, root.Path(), problem);
        return nullptr;
    };
    Node* node = FindMotionTarget(root, curve.target);
    if (!node)
        return refuse("there is no node with this name");

    const auto known = std::ranges::find_if(
        _channels, [&](const Channel& each) { return each.node.Get() == node && each.name == curve.property; });
    Channel& channel =
        known != _channels.end()
            ? *known
            : _channels.emplace_back(Channel{node, curve.property, ClipProperty::Of(*node, curve.property)});
    if (!channel.property.setNumbers && !channel.property.setText)
        return refuse("neither the node nor its components have this property");
    if (channel.property.setNumbers && !curve.isNumeric)
        return refuse("the values of its keys must be numbers");
    return &channel;
}

} // namespace Engine
