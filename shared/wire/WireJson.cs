using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Game.Shared;

/// <summary>
/// How everything that travels between client and server becomes JSON and back. Both sides must use these options:
/// enumerations are numbers, names are camel case and read in any letter case, absent values are written as null.
/// </summary>
/// <remarks>
/// A member that is missing takes the default of its constructor parameter, so a text without a default may arrive as
/// null from a careless server although its type does not say so.
/// </remarks>
public static class WireJson
{
    public static JsonSerializerOptions Options { get; } = Create();

    private static JsonSerializerOptions Create()
    {
        var options = new JsonSerializerOptions
        {
            PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
            PropertyNameCaseInsensitive = true,
            NumberHandling = JsonNumberHandling.Strict,
            MaxDepth = 64,
            // These texts never end up in a web page, so letters of every script stay readable.
            Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
            TypeInfoResolver = WireTypes.Default.WithAddedModifier(WriteInOrder),
        };
        options.MakeReadOnly();
        return options;
    }

    // In the order of the record's parameters. Without this, members that a record declares itself would come last.
    private static void WriteInOrder(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object || type.Type.GetConstructors().MaxBy(one => one.GetParameters().Length) is not { } constructor)
            return;
        var parameters = constructor.GetParameters();
        foreach (var member in type.Properties)
            member.Order = Array.FindIndex(parameters, parameter => parameter.Name!.Equals(member.Name, StringComparison.OrdinalIgnoreCase));
    }
}
