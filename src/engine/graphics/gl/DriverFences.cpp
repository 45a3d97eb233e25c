#include <cerrno>
#include <ctime>

#include <dlfcn.h>
#include <pthread.h>

// Without a graphics card, threads of the driver draw. Mesa's llvmpipe frees a fence as soon as the last of them has
// counted itself in, though that one still holds the fence's mutex. On a busy machine it may lose its core just there,
// and go on to unlock what has become somebody else's memory. So no mutex goes before its holder has let go of it.
//
// Defined in the program, this comes before the system's own function, for the driver too.
extern "C" int pthread_mutex_destroy(pthread_mutex_t* mutex) noexcept
{
    static const auto destroy =
        reinterpret_cast<decltype(&pthread_mutex_destroy)>(dlsym(RTLD_NEXT, "pthread_mutex_destroy"));
    timespec deadline{};
    clock_gettime(CLOCK_MONOTONIC, &deadline);
    ++deadline.tv_sec; // for a library that destroys what it holds itself
    const int error = pthread_mutex_clocklock(mutex, CLOCK_MONOTONIC, &deadline);
    if (error == 0 || error == EOWNERDEAD) // which tells of the former holder: it is locked all the same
        pthread_mutex_unlock(mutex);
    return destroy(mutex);
}
