#pragma once

#include "engine/streams/Subject.h"
#include "engine/widgets/Button.h"

// A heart, which is filled while the song is on at least one of the player's lists of favourites. Pressing it opens
// these lists.
class MusicDetailFavoriteButton : public Component {
public:
    void SetData(int musicId);
    // Emitted when the player closes the lists with OK, even if nothing has changed, and once more if the server
    // refuses the change.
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
