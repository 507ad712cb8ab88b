/*
 * Starts the inherited round trips at the first seven names, units to bag.
 */
namespace Tarvo.Client.Tests.Ways;

public sealed class WaysFromListsTests(ServerFixture server) : WayTests(server, ..7);
