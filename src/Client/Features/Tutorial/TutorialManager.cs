using Mirel.Engine;

namespace Tarvo.Shared;

/// <summary>Leads new players through their first steps. Each scene has one.</summary>
public sealed class TutorialManager : Component;
