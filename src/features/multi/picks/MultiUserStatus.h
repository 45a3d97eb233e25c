#pragma once

#include "engine/graphics/Graphic.h"
#include "engine/text/Label.h"

namespace Shared::Objects {
struct RoomUser;
}

// One member, and whether they have chosen.
class MultiUserStatusCell : public Component {
public:
    void SetData(const Shared::Objects::RoomUser& user, int index);
    // A choice is not taken back, and who has left does not return.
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

// The strip that tells which members have chosen.
class MultiUserStatus : public Component {
public:
    void Initialize(const std::vector<Shared::Objects::RoomUser>& users);
    // A place that nobody has is ignored.
    void SetDecided(int index);
    // Nobody waits for them any more.
    void SetLeft(const std::vector<int>& places);
    std::vector<Ref<Rect>> StampAreas() const;

private:
    void ShowNumbers();

    Wired<MultiUserStatusCell[]> _cells{this, "_cells"};
    Wired<Label> _totalUserNumber{this, "_totalUserNumber"};
    Wired<Label> _decidedUserNumber{this, "_decidedUserNumber"};
};
