#pragma once

#include "framework/input/InputBlockController.h"

// Lets the player answer while something has its turn. Others may have begun something that blocks input and then waits
// for that very turn, so the question would lie under their block for ever. While one of these lives, nobody's block
// keeps the player from answering. In the end the blocks come back.
class RoomToAnswer {
public:
    // Whatever popup is shown meanwhile; a block that is no longer than its opening is let be. Or a button of the
    // caller.
    enum class Question { InPopups, InSight };

    explicit RoomToAnswer(Question question = Question::InPopups);
    RoomToAnswer(const RoomToAnswer&) = delete;
    ~RoomToAnswer();

    // Whether one is there for questions in popups.
    static bool IsForPopups() { return _countForPopups > 0; }

private:
    void Look();
    bool IsShown() const;

    static inline int _countForPopups = 0;

    const Question _question;
    // Those that have appeared since, and stand.
    std::vector<Ref<Component>> _popups;
    double _patienceSeconds;
    double _lastFree;
    std::vector<InputBlockController::ReblockObject> _othersBlocks;
    Owner _owner;
};
