/*
 * Builds a value for a given type by reflection, so tests can fill messages they know nothing
 * about. Make recurses into array elements and constructor parameters with rising seeds, and the
 * same type and seed give the same content.
 */
namespace Game.Client.Tests;

/// <summary>Makes values of any message type in which no two neighbours are alike.</summary>
internal static class Samples
{
    public static object? Make(Type type, int seed)
    {
        // An int? is filled like an int, so optional values are present too.
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string))
            return "text " + seed;
        if (type == typeof(Guid))
            return TestClient.Id(seed + 1);
        if (type == typeof(bool))
            return seed % 2 == 0;
        if (type == typeof(DateTime))
            return DateTime.UnixEpoch.AddDays(seed);
        if (type.IsEnum)
            return Enum.GetValues(type).GetValue(seed % Enum.GetValues(type).Length);
        // Stays between 1 and 100, which fits even a byte and is not the default 0.
        if (type.IsPrimitive)
            return Convert.ChangeType(seed % 100 + 1, type);
        if (type.IsArray)
        {
            var array = Array.CreateInstance(type.GetElementType()!, 2);
            array.SetValue(Make(type.GetElementType()!, seed), 0);
            array.SetValue(Make(type.GetElementType()!, seed + 1), 1);
            return array;
        }
        // A message: its longest constructor takes all its members.
        var constructor = type.GetConstructors().MaxBy(one => one.GetParameters().Length)!;
        // The recursion ends at the simple types above, so a message that contains itself would
        // not end.
        return constructor.Invoke([.. constructor.GetParameters().Select((parameter, i) => Make(parameter.ParameterType, seed + i))]);
    }
}
