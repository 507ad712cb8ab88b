/*
 * Starts the inherited round trips at tips, chapters and the names between.
 */
namespace Tarvo.Client.Tests.Ways;

public sealed class WaysFromShopsTests(ServerFixture server) : WayTests(server, 7..14);
