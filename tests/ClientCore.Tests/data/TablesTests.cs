/*
 * Checks that template sets reached through Instance belong to whoever runs: Lend makes a Tables
 * current until its loan is disposed, and a thread without tables gets an error.
 */
namespace ClientCore.Tests;

public class TablesTests
{
    [Fact]
    public void WhoRunsHasTablesOfItsOwn()
    {
        var shipped = WithHero("shipped");
        var patched = WithHero("patched");
        using (shipped.Lend())
        {
            // Ending the inner loan must bring back the outer tables, not leave none.
            using (patched.Lend())
                Assert.Equal("patched", NameOfHero());
            Assert.Equal("shipped", NameOfHero());
        }
    }

    [Fact]
    public void AThreadThatBelongsToNobodyIsTold()
    {
        Exception? error = null;
        // The error is caught inside the thread, since an unhandled one there would end the
        // process. Join makes sure it is set before the assertion reads it.
        Thread stranger = new(() => error = Record.Exception(() => CardTemplateSet.Instance));
        stranger.Start();
        stranger.Join();
        Assert.Contains("no tables", Assert.IsType<InvalidOperationException>(error).Message);
    }

    private static string NameOfHero() => CardTemplateSet.Instance.getCardTemplate(TestTables.Hero).Name;

    private static Tables WithHero(string name) =>
        Tables.Load(table => table == "cards" ? TestTables.Of([(0, TestTables.Hero), (1, name), (41, 1)]) : "");
}
