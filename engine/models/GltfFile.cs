/*
 * Opens a binary glTF file held in memory and hands out its numbers. The constructor checks the
 * header, keeps the root of the JSON text and the data chunk, and resolves the buffer views before
 * the accessors, because ReadTable looks up both views and data. Callers then walk the JSON with
 * List, Find and Index, and pass an accessor's index to Floats, Integers or FourBytes. Tightly
 * packed tables are reinterpreted in one go; other layouts are converted number by number through
 * Read.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;
using System.Text.Json;

namespace Game.Engine;

/// <summary>
/// The tables of a binary glTF file. The movements of a figure are thousands of short ones: a general library takes many
/// times as long for them.
/// </summary>
internal sealed class GltfFile
{
    private const uint Magic = 0x46546C67, JsonChunk = 0x4E4F534A, DataChunk = 0x004E4942;

    private readonly JsonElement root;
    private readonly ReadOnlyMemory<byte> data;
    private readonly JsonElement[] views;
    private readonly Table[] tables;

    // As the format counts them.
    private enum NumberKind { Int8 = 5120, UInt8 = 5121, Int16 = 5122, UInt16 = 5123, UInt32 = 5125, Float = 5126 }

    /// <param name="Width">Numbers in a row.</param>
    /// <param name="Step">Bytes from row to row.</param>
    private readonly record struct Table(ReadOnlyMemory<byte> Bytes, int Count, int Width, NumberKind Kind, int Step, bool Parts);

    /// <exception cref="InvalidDataException">It is no such file, or uses something that models here do not need.</exception>
    public GltfFile(byte[] file)
    {
        // Twelve bytes of file header and eight of chunk header stand before the text, so 20 bytes
        // must exist before the words at 0 and 16 can be read.
        if (file.Length < 20 || Number(file, 0) != Magic || Number(file, 16) != JsonChunk)
            throw new InvalidDataException("This is no binary glTF file.");
        var length = (int)Number(file, 12);
        root = JsonDocument.Parse(file.AsMemory(20, length)).RootElement;
        // With a text of 100 bytes the next chunk has its length at 120, its kind at 124 and its
        // content from 128. A file without that chunk is accepted and leaves the data empty.
        var next = 20 + length;
        if (file.Length >= next + 8 && Number(file, next + 4) == DataChunk)
            data = file.AsMemory(next + 8, (int)Number(file, next));
        views = List("bufferViews");
        tables = Array.ConvertAll(List("accessors"), ReadTable);
    }

    public JsonElement[] List(string name) => List(root, name);

    /// <summary>
    /// A missing property gives an empty list, so callers can loop without asking first.
    /// </summary>
    public JsonElement[] List(JsonElement of, string name) => of.TryGetProperty(name, out var list) ? [.. list.EnumerateArray()] : [];

    public JsonElement? Find(JsonElement of, string name) => of.TryGetProperty(name, out var found) ? found : null;

    /// <summary>
    /// Null means that the property is missing; 0 is a valid index and must stay distinct from it.
    /// </summary>
    public int? Index(JsonElement of, string name) => of.TryGetProperty(name, out var found) ? found.GetInt32() : null;

    public string Name(JsonElement of) => of.TryGetProperty("name", out var name) ? name.GetString()! : "";

    /// <summary>A few numbers that stand in the text itself.</summary>
    public float[]? Numbers(JsonElement of, string name) =>
        of.TryGetProperty(name, out var list) ? [.. list.EnumerateArray().Select(number => number.GetSingle())] : null;

    public int DefaultScene => Index(root, "scene") ?? 0;

    /// <summary>
    /// The slice shares the file's memory; nothing is copied.
    /// </summary>
    public ReadOnlyMemory<byte> View(int index)
    {
        var view = views[index];
        return data.Slice(Index(view, "byteOffset") ?? 0, view.GetProperty("byteLength").GetInt32());
    }

    /// <summary>Numbers in a row of a table.</summary>
    public int Width(int table) => tables[table].Width;

    /// <summary>All rows of a table as one list of numbers.</summary>
    public ReadOnlySpan<float> Floats(int table)
    {
        var from = tables[table];
        // Packed floats are used where they lie, without a copy. The cut to Count rows matters
        // because the bytes run on to the end of the view, which other tables may share.
        if (from.Kind == NumberKind.Float && from.Step == from.Width * 4)
            return MemoryMarshal.Cast<byte, float>(from.Bytes.Span)[..(from.Count * from.Width)];
        var numbers = new float[from.Count * from.Width];
        for (var i = 0; i < numbers.Length; i++)
            numbers[i] = Read(from, i);
        return numbers;
    }

    public int[] Integers(int table)
    {
        var from = tables[table];
        if (from.Kind == NumberKind.UInt32 && from.Step == from.Width * 4)
            return MemoryMarshal.Cast<byte, int>(from.Bytes.Span)[..(from.Count * from.Width)].ToArray();
        // Eight and sixteen bit numbers survive the way through float in Read, which holds whole
        // numbers exactly up to 16,777,216.
        var numbers = new int[from.Count * from.Width];
        for (var i = 0; i < numbers.Length; i++)
            numbers[i] = (int)Read(from, i);
        return numbers;
    }

    /// <summary>Rows of four bytes, or null when they are no such rows.</summary>
    public uint[]? FourBytes(int table) => tables[table] is { Kind: NumberKind.UInt8, Width: 4, Step: 4 } from
        ? MemoryMarshal.Cast<byte, uint>(from.Bytes.Span)[..from.Count].ToArray()
        : null;

    private Table ReadTable(JsonElement of)
    {
        // A table without a buffer view is refused as well, since it has no bytes to read.
        if (of.TryGetProperty("sparse", out _) || Index(of, "bufferView") is not { } view)
            throw new InvalidDataException("Sparse tables are not supported.");
        var kind = (NumberKind)of.GetProperty("componentType").GetInt32();
        var width = of.GetProperty("type").GetString() switch
        {
            "SCALAR" => 1,
            "VEC2" => 2,
            "VEC3" => 3,
            "VEC4" => 4,
            "MAT4" => 16,
            var other => throw new InvalidDataException($"Tables of {other} are not supported."),
        };
        // A stride belongs to the view and lets several tables interleave in it. Without one the
        // rows touch: three floats make a step of 12 bytes.
        var step = Index(views[view], "byteStride") ?? width * SizeOf(kind);
        return new(View(view)[(Index(of, "byteOffset") ?? 0)..], of.GetProperty("count").GetInt32(), width, kind, step, Find(of, "normalized")?.GetBoolean() ?? false);
    }

    private static float Read(in Table from, int index)
    {
        // The index counts numbers, not rows. With three 16-bit numbers in a row and a step of 8,
        // index 4 is row 1, column 1: byte 8 + 2 = 10.
        var bytes = from.Bytes.Span[(index / from.Width * from.Step + index % from.Width * SizeOf(from.Kind))..];
        var (value, whole) = from.Kind switch
        {
            NumberKind.Int8 => ((sbyte)bytes[0], sbyte.MaxValue),
            NumberKind.UInt8 => (bytes[0], byte.MaxValue),
            NumberKind.Int16 => (BinaryPrimitives.ReadInt16LittleEndian(bytes), short.MaxValue),
            NumberKind.UInt16 => (BinaryPrimitives.ReadUInt16LittleEndian(bytes), ushort.MaxValue),
            NumberKind.UInt32 => (BinaryPrimitives.ReadUInt32LittleEndian(bytes), 1f),
            _ => (BinaryPrimitives.ReadSingleLittleEndian(bytes), 1f),
        };
        // Normalised numbers become parts of their largest value, so a byte of 255 gives 1. The
        // signed range reaches one further down: -128 / 127 would fall below -1 without the limit.
        return from.Parts ? MathF.Max(value / whole, -1) : value;
    }

    /// <summary>
    /// Other kinds count as four bytes, in line with Read, which takes them for floats.
    /// </summary>
    private static int SizeOf(NumberKind kind) => kind switch
    {
        NumberKind.Int8 or NumberKind.UInt8 => 1,
        NumberKind.Int16 or NumberKind.UInt16 => 2,
        _ => 4,
    };

    private static uint Number(byte[] file, int at) => BinaryPrimitives.ReadUInt32LittleEndian(file.AsSpan(at));
}
