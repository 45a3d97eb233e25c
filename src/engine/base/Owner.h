#pragma once

#include "engine/base/Identity.h"
#include "engine/base/Link.h"

namespace Engine {

namespace Detail {
struct OwnerAccess;
}

// Handlers, subscriptions, timers, tweens, waits and coroutines have an owner, and end when it is destroyed. Functions
// that take an owner treat null like a destroyed one.
class Owner {
public:
    Owner();
    virtual ~Owner();
    Owner(const Owner&) = delete;
    Owner& operator=(const Owner&) = delete;

    // The owner of everything that lasts as long as the program.
    static Owner* Program();

    Identity Id() const { return _id; }
    bool IsAlive() const { return Detail::Lives(_id); }

    // Whether this is `other`. Nodes and components override this function, and also return true when they are below
    // `other` in the scene tree.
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

// What only the engine may do with an owner.
struct OwnerAccess {
    static Link& Attachments(Owner& owner) { return owner._attachments; }
    static Link& Waits(Owner& owner) { return owner._waits; }
    static Link& Coroutines(Owner& owner) { return owner._coroutines; }

    // How many coroutines and destroyed objects still need the memory of this owner: the coroutines that run for it,
    // and the destroyed objects that point to it and have not been freed yet. A destroyed scene object is freed only
    // when this count is 0.
    static int& Holds(Owner& owner) { return owner._holds; }

    // MarkDestroyed(), EndAttachments() and CancelTasks() are the three stages in which an owner ends. When a branch of
    // the scene tree is destroyed, all its owners complete one stage before any of them begins the next.
    static void MarkDestroyed(Owner& owner);
    static void EndAttachments(Owner& owner);
    static void CancelTasks(Owner& owner);

    // Runs all three stages.
    static void End(Owner& owner);
};

} // namespace Detail
} // namespace Engine
