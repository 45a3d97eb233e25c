#include <cerrno>
#include <ctime>

#include <dlfcn.h>
#include <pthread.h>

// Works around a fault of Mesa's llvmpipe, the driver that draws without a graphics card, on several threads. It frees
// a fence as soon as the last of these threads has reported that it is done, although this thread still holds the
// fence's mutex. On a busy machine, the thread may be interrupted just then. Later it unlocks a mutex whose memory is
// used for something else by now. So this function waits until a mutex is unlocked before it destroys it.
//
// Because the program defines this function, it is used in place of the system's own, even by the driver.
extern "C" int pthread_mutex_destroy(pthread_mutex_t* mutex) noexcept
{
    static const auto destroy =
        reinterpret_cast<decltype(&pthread_mutex_destroy)>(dlsym(RTLD_NEXT, "pthread_mutex_destroy"));
    timespec deadline{};
    clock_gettime(CLOCK_MONOTONIC, &deadline);
    ++deadline.tv_sec; // a library may destroy a mutex that it holds itself, so the wait has an end
    const int error = pthread_mutex_clocklock(mutex, CLOCK_MONOTONIC, &deadline);
    if (error == 0 || error == EOWNERDEAD) // EOWNERDEAD: the thread that held it has ended, and it is locked now
        pthread_mutex_unlock(mutex);
    return destroy(mutex);
}
