/*
 * Asks a time server for the time with a single UDP datagram. Ask finds the host's first IPv4
 * address, sends the question and waits for one reply, which Read checks and converts. Failures of
 * every kind reach the caller as exceptions, cancellation and timeout included.
 */
using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;

namespace Encore.Game;

/// <summary>One question to a time server.</summary>
internal static class Sntp
{
    private const int Length = 48, TimeAt = 40;

    /// <summary>No leap second, version 3, a client.</summary>
    private const byte Question = 0x1B;
    /// <summary>
    /// The low three bits of the first byte hold the mode: 0x1C &amp; 7 = 4 is a server's reply,
    /// while the question's own 0x1B gives 3.
    /// </summary>
    private const int ModeMask = 7, ServerMode = 4;
    private const int PatienceMilliseconds = 1000;

    /// <summary>Milliseconds since 1900. Throws if no usable answer comes.</summary>
    public static async Task<double> Ask(string host, int port, CancellationToken ending)
    {
        if (host.Length == 0 || await Dns.GetHostAddressesAsync(host, AddressFamily.InterNetwork, ending) is not [var address, ..])
            throw new SocketException((int)SocketError.HostNotFound);
        using var socket = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
        await socket.ConnectAsync(address, port, ending);
        // With room for what a server may append.
        var message = new byte[512];
        message[0] = Question;
        await socket.SendAsync(message.AsMemory(0, Length), ending);
        // The second of patience starts after sending, so finding the host does not use it up; the
        // caller's token still ends the wait earlier.
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(ending);
        patience.CancelAfter(PatienceMilliseconds);
        var length = await socket.ReceiveAsync(message, patience.Token);
        return Read(message.AsSpan(0, length)) ?? throw new InvalidDataException("The answer is no time.");
    }

    public static double? Read(ReadOnlySpan<byte> reply)
    {
        if (reply.Length < Length || (reply[0] & ModeMask) != ServerMode) return null;
        // Widened to 64 bits, since both products with 1000 can exceed 32. The fraction counts in
        // 2^-32 seconds: 0x80000000 * 1000 >> 32 = 500 ms.
        ulong seconds = BinaryPrimitives.ReadUInt32BigEndian(reply[TimeAt..]), fraction = BinaryPrimitives.ReadUInt32BigEndian(reply[(TimeAt + 4)..]);
        return seconds == 0 && fraction == 0 ? null : seconds * 1000 + (fraction * 1000 >> 32);
    }
}
