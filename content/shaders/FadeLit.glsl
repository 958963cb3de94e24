// alpha: what Model draws, see-through
#include "Model"
