#pragma once

#include "engine/base/Owner.h"

#include <memory>

namespace Engine {

namespace Detail {

// Something that belongs to an owner and ends with it: a handler, a timer, a tween.
struct Attachment : Link {
    virtual ~Attachment() = default;

    // May destroy the attachment itself.
    virtual void End() = 0;

    void AttachTo(Owner& owner) { PutBefore(OwnerAccess::Attachments(owner)); }
};

} // namespace Detail

// A handle that can end a subscription before its owner is destroyed. Destroying the handle itself does not end
// anything.
class Subscription {
public:
    Subscription() = default;
    explicit Subscription(std::weak_ptr<Detail::Attachment> attachment) : _attachment(std::move(attachment)) {}

    void End() const;
    bool IsActive() const;

private:
    std::weak_ptr<Detail::Attachment> _attachment;
};

} // namespace Engine
