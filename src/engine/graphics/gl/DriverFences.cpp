#include <cerrno>
#include <ctime>

#include <dlfcn.h>
#include <pthread.h>

// Works around a fault of Mesa's llvmpipe, the driver that draws without a graphics card. It draws on several threads,
// which report to a fence when they are done. After the last report, the driver frees the fence, although the last
// thread still holds the fence's mutex. On a busy machine, that thread may unlock the mutex only after the memory has
// been used for something else. So this function waits until the mutex is unlocked, and only then destroys it.
//
// Because the program defines this function, it is used in place of the system's own, even by the driver.
extern "C" int pthread_mutex_destroy(pthread_mutex_t* mutex) noexcept
{
    static const auto destroy =
        reinterpret_cast<decltype(&pthread_mutex_destroy)>(dlsym(RTLD_NEXT, "pthread_mutex_destroy"));
    timespec deadline{};
    clock_gettime(CLOCK_MONOTONIC, &deadline);
    ++deadline.tv_sec; // wait for at most a second, because a library may destroy a mutex that it has locked itself
    const int error = pthread_mutex_clocklock(mutex, CLOCK_MONOTONIC, &deadline);
    // EOWNERDEAD: the thread that held the mutex has ended, and this thread holds it now
    if (error == 0 || error == EOWNERDEAD)
        pthread_mutex_unlock(mutex);
    return destroy(mutex);
}
