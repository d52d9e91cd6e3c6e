#pragma once

// The practice server's connections. One port serves all four lines, as each message tells what it is about.

namespace Server {

// From now on whoever connects is answered, on threads of its own. 0 takes any free port; an error is raised
// when somebody else has the one asked for.
void Open(int port);
int Port();
// Hangs up on everybody.
void Close();

}
