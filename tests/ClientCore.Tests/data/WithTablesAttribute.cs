using System.Reflection;
using Xunit.Sdk;

namespace ClientCore.Tests;

/// <summary>The tests of this class look up rows of <see cref="TestTables"/>.</summary>
internal sealed class WithTablesAttribute : BeforeAfterTestAttribute
{
    public override void Before(MethodInfo methodUnderTest) => Tables.Current = TestTables.All;
}
