#pragma once

#include "engine/layout/Clone.h"

#include <vector>

// A fixed number of clones of one component. Get() returns them in turn, and creates each of them when it is first
// needed. Use it for effects that are played again and again.
template <class T> class RingBuffer {
public:
    // If `parent` is null, the clones get the parent of `baseObject`. With `isActiveProcess`, Get() deactivates the
    // clone. The caller can then activate it to start its effect from the beginning.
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
