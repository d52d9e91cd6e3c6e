#include "platform/app/Frame.h"

int main() { Frame::Advance(0.016f); }
