/*
 * Pins the JSON form of the messages exchanged between client and server, as set by
 * WireJson.Options. One test fills each message type by reflection and sends it through a round
 * trip; the others fix exact texts, defaults for missing fields and the input that must be
 * refused. Read and Write go through the shared options, so changing a setting there shows up
 * here.
 */
using System.Collections;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game.Shared.Tests;

public class WireJsonTests
{
    private static readonly Guid Id = Guid.Parse("0f8fad5b-d9cb-469f-a165-70867728950e");

    private static T Read<T>(string json) => JsonSerializer.Deserialize<T>(json, WireJson.Options)!;

    private static string Write<T>(T value) => JsonSerializer.Serialize(value, WireJson.Options);

    // Every record with every field filled by a value that is not its default.
    [Fact]
    public void EveryMessageSurvivesTheTrip()
    {
        // Message types are found by asking the resolver which types of the assembly it knows, so
        // a newly registered message is covered without editing this test.
        var messages = typeof(SnapshotDelta).Assembly.GetTypes()
            .Where(type => WireJson.Options.TypeInfoResolver!.GetTypeInfo(type, WireJson.Options) is not null
                && type.IsClass && type != typeof(string) && !type.IsArray)
            .ToList();
        // Without this floor, a resolver that returned nothing would leave the loop empty and the
        // test green.
        Assert.True(messages.Count >= 111);

        var broken = new List<string>();
        foreach (var type in messages)
        {
            var json = JsonSerializer.Serialize(Fill(type), type, WireJson.Options);
            var back = JsonSerializer.Deserialize(json, type, WireJson.Options);
            var members = JsonNode.Parse(json)!.AsObject().Select(member => member.Key);
            // The longest constructor defines the expected fields and their order, in camel case.
            // A property that is ignored, added or moved makes the sequences differ.
            var fields = type.GetConstructors().MaxBy(one => one.GetParameters().Length)!.GetParameters()
                .Select(field => JsonNamingPolicy.CamelCase.ConvertName(field.Name!));
            // The copies are compared as JSON because records compare array members by reference,
            // so equal messages holding arrays would look different.
            if (JsonSerializer.Serialize(back, type, WireJson.Options) != json || !members.SequenceEqual(fields))
                broken.Add(type.Name);
        }

        Assert.Empty(broken);
    }

    [Fact]
    public void WritesNumbersForEnumerationsAndNullForWhatIsAbsent()
    {
        // Names and angle brackets are written as they are rather than as escape codes,
        // enumerations as numbers, and an absent recipient as an explicit null.
        Assert.Equal(
            """{"from":"Zoë <1>","text":"\"hi\"","channel":3,"to":null}""",
            Write(new ChatMessage("Zoë <1>", "\"hi\"", ChatChannel.Whisper)));
        Assert.Equal("""{"targetId":"0f8fad5b-d9cb-469f-a165-70867728950e"}""", Write(new AutoTargetUpdate(Id)));
        Assert.Contains("""
            "pAtk":1,"mAtk":2,"pDef":3,"mDef":4,
            """.Trim(), Write((TargetDetails)Fill(typeof(TargetDetails)) with { PAtk = 1, MAtk = 2, PDef = 3, MDef = 4 }));
        Assert.Contains("2024-03-01T18:00:00Z", Write(new ClockState(new(2024, 3, 1, 18, 0, 0, DateTimeKind.Utc), -1)));
    }

    [Fact]
    public void FillsWhatIsMissingWithTheDefaults()
    {
        // Field names match in any case, unknown fields are skipped and a GUID may be in upper
        // case.
        var entity = Read<EntityDto>($$"""{"ID":"{{Id.ToString().ToUpperInvariant()}}","NAME":"Mira","unknown":[{}]}""");
        Assert.Equal(Id, entity.Id);
        Assert.Equal("Mira", entity.Name);
        Assert.Equal((MobCategory.Humanoid, "", 0), (entity.Category, entity.Title, entity.Hp));
        // A null string and a missing one both become "", so readers need no null check for these
        // fields.
        Assert.Equal(("", ""), (Read<EntityDto>("""{"title":null}""").Title, Read<EntityDto>("{}").Name));

        // These defaults are not zero, so they have to come from the message's own definition when
        // the field is missing.
        var hunt = Read<AutoHuntConfigDto>("{}");
        Assert.Equal((1000, true, 70, 60), (hunt.FarmRange, hunt.AttackNormal, hunt.HealThresholdPct, hunt.MpThresholdPct));
        Assert.Null(hunt.Skills);

        var fight = Read<CombatEvent>("{}");
        Assert.Equal((null, ""), (fight.Skill, fight.SkillId));
        Assert.Equal((-1, default), (Read<LoginResult>("{}").ClockFrozenHour, Read<LoginResult>("{}").ServerEpochUtc));
        // A number without a named member is kept, not refused.
        Assert.Equal((MobCategory)99, Read<EntityDto>("""{"category":99}""").Category);
    }

    /// <summary>
    /// Types are strict: no numbers in quotes, no fractions or overflow (3,000,000,000 exceeds an
    /// int, 256 a byte), no names for enumerations and no null for value types. Trailing commas and
    /// comments are refused too.
    /// </summary>
    [Theory]
    [InlineData("""{"hp":null}""")]
    [InlineData("""{"hp":"5"}""")]
    [InlineData("""{"hp":1.5}""")]
    [InlineData("""{"hp":3000000000}""")]
    [InlineData("""{"hair":256}""")]
    [InlineData("""{"kind":"Mob"}""")]
    [InlineData("""{"kind":null}""")]
    [InlineData("""{"id":null}""")]
    [InlineData("""{"id":"0f8fad5bd9cb469fa16570867728950e"}""")]
    [InlineData("""{"name":5}""")]
    [InlineData("""{"dead":0}""")]
    [InlineData("""{"x":"1"}""")]
    [InlineData("""{"hp":1,}""")]
    [InlineData("""{"hp":1/**/}""")]
    [InlineData("[]")]
    public void RefusesAMalformedEntity(string json)
    {
        Assert.Throws<JsonException>(() => Read<EntityDto>(json));
        // The same entity must also fail when nested in a larger message, so one bad spawn rejects
        // the whole delta.
        Assert.Throws<JsonException>(() => Read<SnapshotDelta>($$"""{"spawns":[{{json}}]}"""));
    }

    /// <summary>
    /// JSON has no literal for infinity, so the serializer throws instead of sending something the
    /// other side cannot read.
    /// </summary>
    [Fact]
    public void RefusesToWriteAnInfiniteNumber() =>
        Assert.Throws<ArgumentException>(() => Write(new MoveCommand(float.PositiveInfinity, 0)));

    [Fact]
    public void APasswordIsSentButNeverPrinted()
    {
        var request = new AuthRequest("mira", "hunter2", 57);
        // Only the printed form masks the password, which keeps it out of text built with
        // ToString; the JSON still needs it.
        Assert.Equal("AuthRequest { Username = mira, Password = ***, Protocol = 57 }", request.ToString());
        Assert.Equal("""{"username":"mira","password":"hunter2","protocol":57}""", Write(request));
        // Equality still includes the password, although the printed texts would be identical.
        Assert.NotEqual(request, request with { Password = "other" });
    }

    /// <summary>
    /// Builds a value of the given type, calling itself for array elements and constructor
    /// parameters. A type that contains itself would never finish.
    /// </summary>
    private static object Fill(Type type)
    {
        // A nullable field is filled with a real value, as null would be its default and prove
        // nothing.
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string))
            return "text";
        if (type == typeof(Guid))
            return Id;
        if (type == typeof(bool))
            return true;
        if (type == typeof(DateTime))
            return new DateTime(2024, 3, 1, 18, 0, 0, DateTimeKind.Utc);
        if (type.IsEnum)
            return Enum.ToObject(type, 7);
        // 7 fits even the smallest numeric type, so the conversion cannot overflow.
        if (type.IsPrimitive)
            return Convert.ChangeType(7, type);
        if (type.IsArray || type.IsInterface)
        {
            // For an interface, the first generic argument is taken as the element type. This
            // works for list-like interfaces that an array implements, not for dictionaries.
            var element = type.IsArray ? type.GetElementType()! : type.GetGenericArguments()[0];
            var array = Array.CreateInstance(element, 1);
            ((IList)array)[0] = Fill(element);
            return array;
        }

        var constructor = type.GetConstructors().MaxBy(candidate => candidate.GetParameters().Length)!;
        return constructor.Invoke([.. constructor.GetParameters().Select(parameter => Fill(parameter.ParameterType))]);
    }
}
