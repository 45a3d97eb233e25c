#include <atomic>
#include <chrono>
#include <thread>

#include <dlfcn.h>
#include <linux/futex.h>
#include <pthread.h>
#include <sys/syscall.h>
#include <unistd.h>

namespace {

// Calls pthread_mutex_destroy() as the driver does: by looking it up at run time.
int Destroy(pthread_mutex_t& mutex)
{
    return reinterpret_cast<decltype(&pthread_mutex_destroy)>(dlsym(RTLD_DEFAULT, "pthread_mutex_destroy"))(&mutex);
}

} // namespace

TEST(DriverFencesTest, AMutexIsDestroyedOnlyAfterItsRelease)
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

    EXPECT_EQ(Destroy(mutex), 0);
    EXPECT_TRUE(isLetGo);
}

TEST(DriverFencesTest, AMutexCanBeDestroyedIfItsThreadEndedWithoutUnlocking)
{
    pthread_mutexattr_t robust;
    pthread_mutexattr_init(&robust);
    pthread_mutexattr_setrobust(&robust, PTHREAD_MUTEX_ROBUST);
    pthread_mutex_t mutex;
    pthread_mutex_init(&mutex, &robust);
    std::thread([&] { pthread_mutex_lock(&mutex); }).join();

    EXPECT_EQ(Destroy(mutex), 0);

    // The system keeps a list of the robust mutexes that a thread holds. If the destroyed mutex was still on it, the
    // list would lead into memory that is used for something else.
    robust_list_head* held = nullptr;
    std::size_t size = 0;
    ASSERT_EQ(syscall(SYS_get_robust_list, 0, &held, &size), 0);
    EXPECT_EQ(held->list.next, &held->list);
}
