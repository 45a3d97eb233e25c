#pragma once

#include "engine/graphics/Graphic.h"
#include "engine/text/Label.h"

namespace Shared::Objects {
struct RoomUser;
}

// Shows one member, and whether they have made their choice.
class MultiUserStatusCell : public Component {
public:
    void SetData(const Shared::Objects::RoomUser& user, int index);
    // SetDecided() and SetLeft() cannot be undone: members cannot change their choice, and cannot come back after
    // leaving.
    void SetDecided();
    void SetLeft();
    bool IsDecided() const { return _decidedText->IsActive(); }
    bool HasLeft() const { return _leftText->IsActive(); }

private:
    Wired<Label> _name{this, "_name"};
    Wired<Node> _decidedText{this, "_decidedText"};
    Wired<Node> _waitingText{this, "_waitingText"};
    Wired<Node> _leftText{this, "_leftText"};
    Wired<Graphic> _nameBar{this, "_nameBar"};
};

// Shows which members have made their choice, and how many of all members these are, such as 2 of 4.
class MultiUserStatus : public Component {
public:
    void Initialize(const std::vector<Shared::Objects::RoomUser>& users);
    // Does nothing if no member has this place.
    void SetDecided(int index);
    // Marks the members who have left. They are no longer counted.
    void SetLeft(const std::vector<int>& places);
    std::vector<Ref<Rect>> StampAreas() const;

private:
    void ShowNumbers();

    Wired<MultiUserStatusCell[]> _cells{this, "_cells"};
    Wired<Label> _totalUserNumber{this, "_totalUserNumber"};
    Wired<Label> _decidedUserNumber{this, "_decidedUserNumber"};
};
