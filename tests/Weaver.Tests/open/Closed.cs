/*
 * Offers a public method that must stay without a slot.
 */
namespace Weaver.Tests;

internal static class Closed
{
    public static int One() => 1;
}
