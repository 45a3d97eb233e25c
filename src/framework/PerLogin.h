#pragma once

// Resets the values of all PerLogin objects. The title screen calls this when it opens.
void EndLogin();
int EndedLoginCount();

// A value that is kept while a player is logged in, also when the screen changes. EndLogin() resets it to T().
//
//     PerLogin<std::vector<int>> seenIds;
//     seenIds->push_back(id);
template <class T> class PerLogin {
public:
    T& operator*()
    {
        if (_login != EndedLoginCount()) {
            _login = EndedLoginCount();
            _value = T();
        }
        return _value;
    }
    T* operator->() { return &**this; }

private:
    T _value = T();
    int _login = 0;
};
