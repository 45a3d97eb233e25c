#include "engine/skeleton/Skin.h"

namespace Engine {

const SlotAttachment* Skin::Find(int slot, std::string_view attachmentName) const
{
    for (const Entry& entry : entries)
        if (entry.slot == slot && entry.name == attachmentName)
            return entry.attachment.get();
    return nullptr;
}

void Skin::Set(int slot, std::string attachmentName, std::shared_ptr<const SlotAttachment> attachment)
{
    for (Entry& entry : entries) {
        if (entry.slot == slot && entry.name == attachmentName) {
            entry.attachment = std::move(attachment);
            return;
        }
    }
    entries.push_back({slot, std::move(attachmentName), std::move(attachment)});
}

} // namespace Engine
