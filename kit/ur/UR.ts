/** A Uniform Resource (BCR-2020-005): a CBOR body with the name of its type, made to travel in QR codes. */
export interface UR {
  type: string;
  cbor: Uint8Array;
}
