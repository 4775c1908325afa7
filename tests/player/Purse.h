#pragma once

// What the player could spend at once.
int money();
