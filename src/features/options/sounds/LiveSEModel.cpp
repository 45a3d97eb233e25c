#include "features/options/sounds/LiveSEModel.h"

LiveSEModel::Pointer LiveSEModel::Create(LiveSECategory slot, const LiveSEMaster* master)
{
    return std::make_shared<const LiveSEModel>(LiveSEModel{master, slot});
}

std::vector<LiveSEModel::Pointer> LiveSEModel::SlotsOf(OrderedMap<LiveSECategory, int> liveSEIds)
{
    for (const LiveSECategory slot : liveSEIds.Keys()) {
        if (!LiveSEMaster::GetOrDefault(liveSEIds.at(slot)))
            liveSEIds.erase(slot);
    }
    Shared::Objects::LiveSE::AddDefaultSEToEmptyLiveSEs(liveSEIds);

    std::vector<Pointer> slots;
    for (const LiveSECategory slot : EnumValues<LiveSECategory>()) {
        if (slot != LiveSECategory::None)
            slots.push_back(Create(slot, LiveSEMaster::Get(liveSEIds.at(slot))));
    }
    return slots;
}

OrderedMap<LiveSECategory, int> LiveSEModel::IdsOf(const std::vector<Pointer>& slots)
{
    OrderedMap<LiveSECategory, int> ids;
    for (const Pointer& slot : slots)
        ids[slot->Slot] = slot->Master->Id;
    return ids;
}
