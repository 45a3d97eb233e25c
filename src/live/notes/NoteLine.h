#pragma once

#include "engine/graphics/Graphic.h"
#include "engine/graphics/Picture.h"

class Note;

// The strip between a note and the next of its chain, which all share one parent. Its picture lies along the strip
// from left to right and repeats; it may hold several rows, of which one is shown at a time.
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
    // The length of one repeat.
    Setting<float> _height{this, "repeatLength", 1000};
    // Every so many seconds it jumps to a random row and place of its picture.
    Setting<float> _animationTime{this, "animationTime", std::numeric_limits<float>::max()};
    Setting<int> _animationNum{this, "animationNum", 1};

    Ref<Note> _head;
    Ref<Transform> _tail;
    float _secondsShown = 0;
    int _row = 0;
    float _offset = 0;
};
