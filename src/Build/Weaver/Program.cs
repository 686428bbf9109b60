/*
 * Weaves one assembly by a rules file; exits with 0, with 1 after a WeaverException, with 2 on
 * wrong arguments.
 */
using Weaver;

if (args is not [var compiled, var rules, var woven])
{
    Console.Error.WriteLine("Weaver COMPILED.dll RULES.txt WOVEN.dll   gives the methods of an assembly their patch slots");
    return 2;
}

try
{
    SlotWeaver.Weave(compiled, PatchableClasses.Read(rules), woven);
    return 0;
}
catch (WeaverException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
