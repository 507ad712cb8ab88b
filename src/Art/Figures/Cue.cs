namespace Tarvo.Art;

/// <summary>An event that a motion sends at a certain time, such as "PlayEffect" or "PlaySe,se_swing".</summary>
public readonly record struct Cue(float Time, string Text);
