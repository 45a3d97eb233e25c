#pragma once

#include "app/header/StandardSceneBase.h"

class ScoreLogListView;

// What those who have played in somebody's club have left there.
class GuestBookPresenter : public StandardSceneBase {
public:
    using StandardSceneBase::InitializeAsync;

    static Task<> OpenAsync(std::int64_t ownerId);

    Task<> InitializeAsync(std::int64_t ownerId);

private:
    Wired<ScoreLogListView> _scoreLogListView{this, "_scoreLogListView"};
};
