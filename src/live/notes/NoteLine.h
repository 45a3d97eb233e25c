#pragma once

#include "engine/graphics/Graphic.h"
#include "engine/graphics/Picture.h"

class Note;

// The strip between a note and the next one of its chain. The strip and both notes must have the same parent. The
// picture is turned so that its left side points to the first note, and is repeated along the strip. It may consist of
// several rows, of which one is shown at a time.
class NoteLine : public Graphic {
public:
    void Prepare(Ref<Note> head, Ref<Transform> tail);
    void SetTail(Ref<Transform> tail) { _tail = tail; }
    const std::shared_ptr<Picture>& GetPicture() const { return _picture; }

protected:
    void UpdateLate() override;
    void OnBuildMesh(Mesh& mesh) override;

private:
    Setting<std::shared_ptr<Picture>> _picture{this, "picture"};
    // The length of the strip after which the picture repeats.
    Setting<float> _repeatLength{this, "repeatLength", 1000};
    // The picture consists of `animationNum` rows, of which the strip shows one. At this interval, in seconds, the
    // strip changes to a random row and shifts the picture by a random length.
    Setting<float> _animationTime{this, "animationTime", std::numeric_limits<float>::max()};
    Setting<int> _animationNum{this, "animationNum", 1};

    Ref<Note> _head;
    Ref<Transform> _tail;
    float _secondsShown = 0;
    int _row = 0;
    float _offset = 0;
};
