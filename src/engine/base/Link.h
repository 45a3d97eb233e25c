#pragma once

namespace Engine::Detail {

// An element of a ring (a doubly linked list whose end leads back to its head), or the head itself. An element can be
// removed quickly from anywhere, even while other code takes the elements out of the ring one by one.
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

    // Puts this element in front of `place`. To add it at the end of a ring, pass the ring's head.
    void PutBefore(Link& place)
    {
        Unlink();
        previous = place.previous;
        next = &place;
        previous->next = this;
        place.previous = this;
    }

    // Call this on the head of a ring. It moves all other elements of the ring in front of `place`, in the same order.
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
