#pragma once

// Forgets what every PerLogin holds. The title calls it as it opens.
void EndLogin();
// How often that has happened.
int EndedLoginCount();

// State outside any screen that belongs to the player who is logged in. For the next login it begins anew, as T().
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
