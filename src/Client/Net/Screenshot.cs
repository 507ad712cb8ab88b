using Mirel.Engine;

namespace Tarvo.Shared;

/// <summary>Takes pictures of the screen for the player to keep. Each scene has one.</summary>
public sealed class Screenshot : Component;
