/*
 * Reads FlatBuffers tables straight from the file's bytes, without generated classes. Root finds
 * the outermost table, the accessors look up their slot through At, and List makes a SchemaTable
 * for each child over the same buffer. The caller must know the type in each slot, since nothing
 * here checks it.
 */
using Google.FlatBuffers;

namespace Game.Charts.Onset;

/// <summary>One table of the analysis, read in place by slot. What is absent reads as 0 or none.</summary>
readonly struct SchemaTable
{
    private readonly Table table;

    private SchemaTable(int position, ByteBuffer buffer) => table = new Table(position, buffer);

    public static SchemaTable Root(byte[] bytes)
    {
        var buffer = new ByteBuffer(bytes);
        // The first four bytes hold the position of the root table.
        return new SchemaTable(buffer.GetInt(0), buffer);
    }

    public uint UInt(int slot) => At(slot) is > 0 and var at ? table.bb.GetUint(at) : 0;

    public ushort UShort(int slot) => At(slot) is > 0 and var at ? table.bb.GetUshort(at) : (ushort)0;

    public byte Byte(int slot) => At(slot) is > 0 and var at ? table.bb.Get(at) : (byte)0;

    public float Float(int slot) => At(slot) is > 0 and var at ? table.bb.GetFloat(at) : 0;

    public string Text(int slot) => At(slot) is > 0 and var at ? table.__string(at) : "";

    /// <summary>Milliseconds, as seconds.</summary>
    public float Seconds(int slot) => UInt(slot) / 1000f;

    /// <summary>The tables of a list, each made into a record.</summary>
    public List<T> List<T>(int slot, Func<SchemaTable, T> make)
    {
        var offset = table.__offset(4 + 2 * slot);
        if (offset == 0) return [];

        // __vector_len and __vector add the table's position themselves, so they take the bare
        // offset and not the result of At.
        var length = table.__vector_len(offset);
        // Each entry takes four bytes, so 400 bytes hold at most 100. Checking first keeps a
        // corrupt length from reserving a huge list.
        if (length < 0 || length > table.bb.Length / sizeof(int)) throw new InvalidDataException("A list is longer than its file");
        var start = table.__vector(offset);
        var list = new List<T>(length);
        for (var i = 0; i < length; i++)
            list.Add(make(new SchemaTable(table.__indirect(start + i * sizeof(int)), table.bb)));
        return list;
    }

    /// <summary>
    /// Two 16-bit sizes precede the slot entries, so slot 3 is looked up at 10.
    /// </summary>
    private int At(int slot) => table.__offset(4 + 2 * slot) is > 0 and var offset ? offset + table.bb_pos : 0;
}
