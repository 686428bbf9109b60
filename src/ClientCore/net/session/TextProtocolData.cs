namespace ClientCore;

/// <summary>One value of a text protocol message: a whole number, a <see cref="float"/> or a text.</summary>
public sealed class TextProtocolData
{
    public TextProtocolDataType mType;
    public object mValue = 0;
}
