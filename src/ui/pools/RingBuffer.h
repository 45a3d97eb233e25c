#pragma once

#include "engine/layout/Clone.h"

#include <vector>

// A fixed number of clones of one component, which Get() returns in turn. Each is made when it is first needed. This is
// for effects that are played again and again.
template <class T> class RingBuffer {
public:
    // Without `parent`, the clones get the same parent as `baseObject`. With `isActiveProcess`, Get() deactivates the
    // clone, so that the effect starts anew when the caller activates it.
    RingBuffer(Ref<T> baseObject, int size, Ref<Node> parent = {}, bool isActiveProcess = false)
        : _baseObject(baseObject),
          _parent(parent ? parent : baseObject->GetNode()->Parent()),
          _objects(size),
          _isActiveProcess(isActiveProcess)
    {
    }

    Ref<T> Get()
    {
        Ref<T>& object = _objects.at(_next);
        _next = (_next + 1) % _objects.size();
        if (!object)
            object = Clone(_baseObject, _parent);
        if (_isActiveProcess)
            object->SetActive(false);
        return object;
    }

private:
    Ref<T> _baseObject;
    Ref<Node> _parent;
    std::vector<Ref<T>> _objects;
    bool _isActiveProcess;
    std::size_t _next = 0;
};
