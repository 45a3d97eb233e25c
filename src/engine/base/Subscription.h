#pragma once

#include "engine/base/Owner.h"

#include <memory>

namespace Engine {

namespace Detail {

// Something that is linked into an owner and ends with it: a handler, a timer, a tween.
struct Attachment : Link {
    virtual ~Attachment() = default;

    // May free the attachment.
    virtual void End() = 0;

    void AttachTo(Owner& owner) { PutBefore(OwnerAccess::Attachments(owner)); }
};

} // namespace Detail

// Ends a subscription or a listener before its owner does. Dropping the handle ends nothing.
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
