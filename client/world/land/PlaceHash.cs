namespace Game.Client;

/// <summary>The random numbers of scenery and buildings: fixed for a place and a purpose, so that all clients agree.</summary>
internal static class PlaceHash
{
    /// <summary>0 up to but not including 1. Each purpose has a salt of its own.</summary>
    public static float At(int x, int y, int salt)
    {
        unchecked
        {
            var h = (uint)x * 73856093 ^ (uint)y * 19349663 ^ (uint)salt * 83492791;
            h ^= h >> 15;
            h *= 2246822519;
            h ^= h >> 13;
            h *= 3266489917;
            return (h >> 16 ^ h & 0xFFFFFF) / 16777216f;   // not the divisor of the ground's noise: both are fixed
        }
    }
}
