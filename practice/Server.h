#pragma once

// The practice server's connections. One port serves all four lines, as each message tells what it is about.

namespace Server {

// Raises an error when somebody else has the port.
void Open(int port);
int Port();
// Answers whoever connects, for ever.
void Run();

}
