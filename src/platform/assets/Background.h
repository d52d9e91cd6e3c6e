#pragma once

// Reads and unpacks files while the game goes on. What comes of it returns by MainThread::Post.

namespace Background {

// Jobs run one after another on a thread of their own. Those still waiting when the program ends never run.
void Run(std::function<void()> job);

}
