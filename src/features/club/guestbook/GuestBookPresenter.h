#pragma once

#include "app/header/StandardSceneBase.h"

class ScoreLogListView;

// The guest book of a club: the results and comments of those who have played there.
class GuestBookPresenter : public StandardSceneBase {
public:
    using StandardSceneBase::InitializeAsync;

    static Task<> OpenAsync(std::int64_t ownerId);

    Task<> InitializeAsync(std::int64_t ownerId);

private:
    Wired<ScoreLogListView> _scoreLogListView{this, "_scoreLogListView"};
};
