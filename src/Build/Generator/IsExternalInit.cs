namespace System.Runtime.CompilerServices;

/// <summary>Lets records be written for a platform that is older than they are.</summary>
internal static class IsExternalInit;
