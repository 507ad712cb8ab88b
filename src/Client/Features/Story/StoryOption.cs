namespace Tarvo.Model.Scenario;

/// <summary>An answer that the player can give, and the branch that it leads to.</summary>
public sealed record StoryOption(string Text, int BranchNumber);
