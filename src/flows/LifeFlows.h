#pragma once

// Tells PageRegistry of the decisions on this floor that events name as pages.
void registerLifeFlows();
