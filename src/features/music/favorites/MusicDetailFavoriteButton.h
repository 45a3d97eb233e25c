#pragma once

#include "engine/streams/Subject.h"
#include "engine/widgets/Button.h"

// A heart that is filled while a song is on any list of favourites, and opens those lists.
class MusicDetailFavoriteButton : public Component {
public:
    void SetData(int musicId);
    // The song's lists have changed.
    const Stream<>& OnUpdate() const { return _onUpdate; }

protected:
    void OnWake() override;

private:
    Task<> EditAsync();

    Wired<Button> _onButton{this, "_onButton"};
    Wired<Button> _offButton{this, "_offButton"};
    Subject<> _onUpdate;
    int _musicId = 0;
};
