#pragma once

namespace Engine::Detail {

// A place in a ring, or the head of one. Leaving is cheap from anywhere, also while somebody works the ring off.
struct Link {
    Link() = default;
    Link(const Link&) = delete;
    Link& operator=(const Link&) = delete;
    ~Link() { Unlink(); }

    bool IsLinked() const { return next != this; }

    void Unlink()
    {
        previous->next = next;
        next->previous = previous;
        previous = next = this;
    }

    // Before the head of a ring is its last place.
    void PutBefore(Link& place)
    {
        Unlink();
        previous = place.previous;
        next = &place;
        previous->next = this;
        place.previous = this;
    }

    // Empties the ring whose head this is, keeping the order.
    void MoveAllBefore(Link& place)
    {
        if (!IsLinked())
            return;
        Link* first = next;
        Link* last = previous;
        previous = next = this;
        first->previous = place.previous;
        place.previous->next = first;
        last->next = &place;
        place.previous = last;
    }

    Link* previous = this;
    Link* next = this;
};

} // namespace Engine::Detail
