/*
 * Checks how TabFile splits text into rows and cells and falls back to defaults, and how a table
 * in binary form is read up to a broken record.
 */
namespace ClientCore.Tests;

public class TabFileTests
{
    [Fact]
    public void CellsFallBackToTheirDefaults()
    {
        TabFile table = new("7\theader\r\n1\t\tx\r2 \t1.5\t1e3\t \n\n   \n only \n3\t99999999999\n");

        // The header and the blank lines do not count, and a lone \r ends a row too.
        Assert.Equal(4, table.RowNum);
        // An empty cell is a missing number but a present string, so "d" is not used.
        Assert.Equal((1, 9, "", "x"),
            (table.getInteger(0, 0), table.getInteger(0, 1, 9), table.getString(0, 1, "d"), table.getString(0, 2)));
        Assert.Equal((2, 9), (table.getInteger(1, 0), table.getInteger(1, 1, 9)));
        Assert.Equal((1.5f, 1000f, 9f), (table.getFloat(1, 1), table.getFloat(1, 2), table.getFloat(1, 3, 9)));
        Assert.Equal("only", table.getString(2, 0));
        // 99999999999 overflows an int and gives the default, as do negative rows and columns.
        Assert.Equal((9, 9, "d"),
            (table.getInteger(3, 1, 9), table.getInteger(-1, 0, 9), table.getString(3, -1, "d")));
        Assert.Equal(0, new TabFile("1\t2").RowNum);
    }

    [Fact]
    public void TheBinaryFormStopsAtADamagedRecord()
    {
        Card.LevelParamSet levels = new();
        // A record is a cell count, then a length and text per cell. The third claims 0x7fffffff
        // bytes, so reading stops there and level 2 gives 0.
        levels.loadConfig(Golden.Bytes(
            "01000000 01000000 '5'   02000000 01000000 '7' 00000000   01000000 ffffff7f '9'"));
        Assert.Equal((7, 0), (levels.getParamByLevel(1), levels.getParamByLevel(2)));
    }
}
