#pragma once

#include "engine/base/Identity.h"
#include "engine/base/Link.h"

namespace Engine {

namespace Detail {
struct OwnerAccess;
}

// What handlers, subscriptions, timers, tweens, waits and coroutines end with.
// Wherever an owner is asked for, null counts as one that is destroyed.
class Owner {
public:
    Owner();
    virtual ~Owner();
    Owner(const Owner&) = delete;
    Owner& operator=(const Owner&) = delete;

    // The owner of what lives as long as the program.
    static Owner* Program();

    Identity Id() const { return _id; }
    bool IsAlive() const { return Detail::Lives(_id); }

    // Whether this is the other one, or lies below it in the scene tree.
    virtual bool IsWithin(const Owner& other) const { return this == &other; }

private:
    friend struct Detail::OwnerAccess;

    Identity _id;
    int _holds = 0;
    Detail::Link _attachments;
    Detail::Link _waits;
    Detail::Link _coroutines;
};

namespace Detail {

inline bool IsAlive(const Owner* owner)
{
    return owner && owner->IsAlive();
}

// The engine's side of an owner.
struct OwnerAccess {
    static Link& Attachments(Owner& owner) { return owner._attachments; }
    static Link& Waits(Owner& owner) { return owner._waits; }
    static Link& Coroutines(Owner& owner) { return owner._coroutines; }

    // How many still need the owner's memory after it was destroyed.
    static int& Holds(Owner& owner) { return owner._holds; }

    // An owner ends in these three stages. A branch of the tree passes each as a whole before the next begins.
    static void Vanish(Owner& owner);
    static void EndAttachments(Owner& owner);
    static void CancelTasks(Owner& owner);

    // All three.
    static void End(Owner& owner);
};

} // namespace Detail
} // namespace Engine
