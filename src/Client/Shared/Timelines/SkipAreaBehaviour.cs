namespace Tarvo.Core;

/// <param name="DestTime">The time that a skip inside the clip jumps to.</param>
public sealed record SkipAreaBehaviour(float DestTime) : TimelineBehaviour;
