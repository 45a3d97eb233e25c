#pragma once

#include "engine/layout/Clone.h"

#include <vector>

// A fixed number of copies of one component, made when first needed and handed out in turn: for effects that repeat.
template <class T> class RingBuffer {
public:
    // Without a parent the copies stand beside the template. With `isActiveProcess` each is deactivated as it is handed
    // out, so that activating it starts it anew.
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
