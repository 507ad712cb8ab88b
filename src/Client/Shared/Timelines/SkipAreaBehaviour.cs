namespace Tarvo.Core;

/// <param name="DestTime">Where a skip inside the clip leads.</param>
public sealed record SkipAreaBehaviour(float DestTime) : TimelineBehaviour;
