/*
 * Turns a name and a list of typed values into bytes and back. The push overloads pair each value
 * with its tag. Sync then either writes name and values to a Wire of their own and puts the length
 * before them, or reads them back through the same overloads, so values keep their order.
 */
namespace ClientCore;

/// <summary>
/// A message that is told by its name instead of an id, and carries any values. Small messages can so be added
/// without a new id.
/// </summary>
public sealed class TextProtocol : IRecord
{
    public string Name;
    public List<TextProtocolData> DataList = [];

    public TextProtocol() : this("")
    {
    }

    public TextProtocol(string name) => Name = name;

    public void push(int value) => Push(TextProtocolDataType.TPDT_Integer, value);

    public void push(float value) => Push(TextProtocolDataType.TPDT_Float, value);

    public void push(string value) => Push(TextProtocolDataType.TPDT_String, value);

    /// <summary>Takes all that is left of a message; unknown types are passed over.</summary>
    public void Sync(Wire w)
    {
        if (w.Reading)
        {
            // The length is passed over, as Read goes on to the end of the Wire; nothing may
            // follow this message there.
            w.Skip(sizeof(short));
            Read(w);
            return;
        }
        // Built apart because the length stands first and is known only afterwards; it doesn't
        // count its own two bytes.
        Wire content = new();
        Write(content);
        var bytes = content.Written.ToArray();
        int length = (short)bytes.Length;
        w.Int16(ref length);
        w.Bytes(ref bytes, bytes.Length);
    }

    private void Push(TextProtocolDataType type, object value) =>
        DataList.Add(new TextProtocolData { mType = type, mValue = value });

    private void Read(Wire w)
    {
        w.Skip(1);
        w.Text32(ref Name);
        // Without this, reading into a used object would append to its old values.
        DataList.Clear();
        while (!w.AtEnd)
        {
            TextProtocolDataType type = default;
            w.Enum8(ref type);
            switch (type)
            {
                case TextProtocolDataType.TPDT_Integer:
                    var number = 0;
                    w.Int32(ref number);
                    push(number);
                    break;
                case TextProtocolDataType.TPDT_Float:
                    float real = 0;
                    w.Float(ref real);
                    push(real);
                    break;
                case TextProtocolDataType.TPDT_String:
                    var text = "";
                    w.Text32(ref text);
                    push(text);
                    break;
            }
        }
    }

    private void Write(Wire w)
    {
        // The name goes out like a string value, tag first; Read skips that tag.
        var type = TextProtocolDataType.TPDT_String;
        w.Enum8(ref type);
        w.Text32(ref Name);
        foreach (var data in DataList)
        {
            type = data.mType;
            w.Enum8(ref type);
            // The value's runtime type picks the layout, so it must match mType: push(5) gives tag
            // 0, then an Int32.
            switch (data.mValue)
            {
                case int number:
                    w.Int32(ref number);
                    break;
                case float real:
                    w.Float(ref real);
                    break;
                case string text:
                    w.Text32(ref text);
                    break;
            }
        }
    }
}
