/*
 * Builds the bodies of two kinds of HTTP request: URL-encoded text fields and multipart sections.
 * Callers collect fields or sections first, then ToContent turns them into the HttpContent that is
 * sent.
 */
using System.Collections;
using System.Net.Http.Headers;
using System.Text;

namespace Encore.Game;

/// <summary>The text fields of a form, in their order: <c>new WebForm { { "code", code } }</c>.</summary>
public sealed class WebForm : IEnumerable<KeyValuePair<string, string>>
{
    private readonly List<KeyValuePair<string, string>> fields = [];

    /// <summary>
    /// Together with the enumerator, this method is what allows the collection initializer. A name
    /// added twice is sent twice.
    /// </summary>
    public void Add(string name, string value) => fields.Add(new(name, value));

    public IEnumerator<KeyValuePair<string, string>> GetEnumerator() => fields.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    internal HttpContent ToContent() => new FormUrlEncodedContent(fields);
}

/// <summary>One section of a multipart body.</summary>
public sealed record MultipartSection(string Name, byte[] Bytes, string? FileName = null, string? ContentType = null)
{
    public MultipartSection(string name, string text) : this(name, Encoding.UTF8.GetBytes(text))
    {
    }

    internal static HttpContent ToContent(IEnumerable<MultipartSection> sections)
    {
        var body = new MultipartFormDataContent();
        foreach (var section in sections)
        {
            var content = new ByteArrayContent(section.Bytes);
            if (section.ContentType is not null) content.Headers.ContentType = MediaTypeHeaderValue.Parse(section.ContentType);
            // The overload with a file name rejects null, so a section without one takes the
            // other.
            if (section.FileName is null) body.Add(content, section.Name);
            else body.Add(content, section.Name, section.FileName);
        }
        return body;
    }
}
