/*
 * Tags that precede values in TextProtocol; renumbering them changes the bytes.
 */
namespace ClientCore;

public enum TextProtocolDataType
{
    TPDT_Integer = 0,
    TPDT_Float = 1,
    TPDT_String = 2
}
