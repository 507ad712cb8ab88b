using Mirel.Engine;

namespace Tarvo.Shared;

/// <summary>Buys things for money. Each scene has one.</summary>
public sealed class IAPManager : Component;
