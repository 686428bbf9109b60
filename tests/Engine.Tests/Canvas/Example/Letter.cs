namespace Engine.Tests.Example;

/// <summary>What the example window shows.</summary>
internal sealed record Letter(string Sender, string Subject, bool IsNew);
