/*
 * Sorts rows of four JSON forms, each with the comparison for that form, and compares the first
 * values of the sorted rows.
 */
using Engine;

namespace Game.Tests;

/// <summary>What can be had now stands first on the pages of events, what is over last.</summary>
public sealed class RowOrderTests
{
    [Theory]
    [InlineData("""[[5,{"Status":0}],[2,{"Status":2}],[9,{"Status":1}],[1,{"Status":3}]]""", "1 9 2 5")]
    [InlineData("""[[5,"",0],[2,"",2],[9,"",1],[1,"",1]]""", "1 9 2 5")]
    [InlineData("""[{"TaskID":5,"Status":0},{"TaskID":2,"Status":2},{"TaskID":9,"Status":1},{"TaskID":1,"Status":1}]""", "1 9 2 5")]
    [InlineData("""[{"Integral":1,"exchangeNum":0},{"Integral":9,"exchangeNum":1},{"Integral":2,"exchangeNum":3}]""", "2 9 1")]
    public void RowsOfEveryFormAreSorted(string rows, string sorted)
    {
        var json = Json.Parse(rows);
        // The first row tells the form: arrays of two carry an object, longer ones the bare
        // status, and objects with a TaskID differ from those with an Integral.
        Comparison<Json> order = json[0].IsArray ? json[0].Count == 2 ? UGUI_CommonActivityDetail.SortByStatus : UGUI_CommonActivityDetail.SortByStatus_1
            : json[0].Has("TaskID") ? UGUI_CommonActivityDetail.SortByStatus_2 : UGUI_CommonActivityDetail.SortByStatus_3;
        // Order is stable, so 9 and 1 with equal status come out as 1 9 because the comparison
        // goes on to the id.
        Assert.Equal(sorted, string.Join(' ', json.Order(Comparer<Json>.Create(order)).Select(static row => (row.IsArray ? row[0] : row.First()).Text)));
    }
}
