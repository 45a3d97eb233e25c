#include <atomic>
#include <chrono>
#include <thread>

#include <dlfcn.h>
#include <pthread.h>

TEST(DriverFencesTest, AMutexIsDestroyedWhenItsHolderHasLetGoOfIt)
{
    pthread_mutex_t mutex = PTHREAD_MUTEX_INITIALIZER;
    std::atomic<bool> isHeld = false;
    std::atomic<bool> isLetGo = false;
    const std::jthread drawing([&] {
        pthread_mutex_lock(&mutex);
        isHeld = true;
        isHeld.notify_one();
        std::this_thread::sleep_for(std::chrono::milliseconds(20));
        isLetGo = true;
        pthread_mutex_unlock(&mutex);
    });
    isHeld.wait(false);

    // As the driver finds it.
    const auto destroy =
        reinterpret_cast<decltype(&pthread_mutex_destroy)>(dlsym(RTLD_DEFAULT, "pthread_mutex_destroy"));
    EXPECT_EQ(destroy(&mutex), 0);
    EXPECT_TRUE(isLetGo);
}
