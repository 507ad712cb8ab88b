namespace Tarvo.Art;

/// <summary>A text that a motion sends at a moment, such as "PlayEffect" or "PlaySe,se_swing".</summary>
public readonly record struct Cue(float Time, string Text);
