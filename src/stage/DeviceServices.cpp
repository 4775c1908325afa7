/*
 * Keeps one shared set of services, made empty on first use.
 */
#include "stage/DeviceServices.h"

DeviceServices& DeviceServices::instance()
{
    static DeviceServices services;
    return services;
}
